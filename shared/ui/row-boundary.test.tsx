/*
 * Draws two rows, each in its own boundary, one with a null name whose drawing throws. It then
 * rerenders with a good record in that place.
 */
import { render, screen } from '@testing-library/react-native';
import { Text } from 'react-native';

import { RowBoundary } from '@/shared/ui/row-boundary';

type Row = { name: string | null };

/**
 * The `!` acts on types alone: a null name still makes `trim` throw during render, which the
 * boundary has to catch.
 */
const Name = ({ row }: { row: Row }) => <Text>{row.name!.trim()}</Text>;

const draw = (...rows: Row[]) => (
  <>
    {rows.map((row, index) => (
      <RowBoundary key={index} row={row}>
        <Name row={row} />
      </RowBoundary>
    ))}
  </>
);

it('a row that cannot be drawn leaves the others, and returns once it can', async () => {
  // React reports what the boundary has caught.
  jest.spyOn(console, 'error').mockImplementation(() => undefined);
  const whole = { name: 'Зима' };
  const { rerender } = await render(draw({ name: null }, whole));
  expect(screen.getAllByText(/./)).toHaveLength(1);
  await rerender(draw({ name: 'Весна' }, whole));
  expect(screen.getByText('Весна')).toBeTruthy();
});

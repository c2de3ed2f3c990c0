/*
 * Checks on two form pages that a text field and its label stay put when the button offered beside
 * the field goes away on typing.
 */
import { expect, test } from '@/journeys/support/journey';

/**
 * The visible label and the field's accessible name are kept apart, as they differ on the second
 * page.
 */
const FIELDS = [
  {
    address: '/settings/public-profile',
    label: 'Отображаемое имя',
    name: 'Отображаемое имя',
    offer: 'Открыть',
  },
  {
    address: '/release-editor/new',
    label: 'Основные исполнители',
    name: 'Основной исполнитель 1',
    offer: /^Как в прошлых/,
  },
];

for (const { address, label, name, offer } of FIELDS) {
  test(`"${name}" and its label stay where they are when an offer beside them goes`, async ({
    page,
  }) => {
    await page.goto(address);
    const field = page.getByRole('textbox', { name, exact: true });
    const button = page.getByRole('button', { name: offer }).first();
    await field.click();
    await expect(button).toBeVisible();
    const places = () =>
      Promise.all(
        [field, page.getByText(label, { exact: true })].map((each) => each.boundingBox()),
      );
    const before = await places();
    await field.press('F');
    await expect(button).toBeHidden();
    // Whole boxes are compared, so a change of size fails too.
    expect(await places()).toEqual(before);
  });
}

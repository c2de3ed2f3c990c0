/*
 * Checks centres in a row 362 wide: the weights add up to 5.32, so the first lies at 34.02.
 */
import { getTabCenter } from '@/modules/navigation/lib/tab-geometry';

it('long labels get more room, and every centre moves with them', () => {
  const labels = ['Обзор', 'Релизы', 'Сообщения', 'Статистика', 'Ещё'];
  const centers = labels.map((_, index) => Number(getTabCenter(labels, index, 362).toFixed(2)));
  expect(centers).toEqual([34.02, 102.07, 175.56, 254.49, 327.98]);
});

/*
 * Tries a settings switch, release covers and a scrolling strip on the gallery page, each within
 * the region that bears its name. The checks read what the browser ends up with: a counter on the
 * page, the natural width of images, the scroll offset and the mask.
 */
import { expect, test } from '@/journeys/support/gallery';

test.use({ webFolder: 'dist/gallery' });

test('one flip of a settings switch is one change', async ({ gallery }) => {
  const settings = gallery.getByRole('region', { name: 'SettingsList' });
  const row = settings.getByRole('switch', { name: 'Уведомления', exact: true });
  // The switch starts off, so an odd count means on: 1 is on, 2 is off again. A press counted
  // twice would break both checks.
  const expectChanges = async (count: number) => {
    await expect(settings.getByText(`Переключений: ${count}`, { exact: true })).toBeVisible();
    await expect(row).toBeChecked({ checked: count % 2 === 1 });
  };
  const { width, height } = (await row.boundingBox())!;
  // 36 px from the right edge. The tap at x 100 further down hits the same row away from this
  // point and must count once as well.
  const onSwitch = { position: { x: width - 36, y: height / 2 } };

  await row.click(onSwitch);
  await expectChanges(1);
  await row.tap(onSwitch);
  await expectChanges(2);
  await row.tap({ position: { x: 100, y: height / 2 } });
  await expectChanges(3);
  await row.press(' ');
  await expectChanges(4);
  // force taps without waiting for the switch to be ready for it; the count has to stay at 4.
  await settings.getByRole('switch', { name: 'Важные уведомления' }).tap({ force: true });
  await expectChanges(4);
});

test('a new picture shows after one that could not be loaded', async ({ gallery }) => {
  const pictures = gallery.getByRole('region', { name: 'ReleaseCover' });
  const images = pictures.locator('img');
  const choose = (name: string) => pictures.getByRole('button', { name }).tap();
  // An image that hasn't loaded has a natural width of 0 and is left out.
  const countLoaded = () =>
    images.evaluateAll((all: HTMLImageElement[]) => all.filter((one) => one.naturalWidth).length);

  await choose('Новая');
  await expect.poll(countLoaded).toBe(7);
  await choose('Битая');
  await expect(images).toHaveCount(0);
  await choose('Новая');
  await expect.poll(countLoaded).toBe(7);
});

test('a strip fades while there is more to scroll and rests at its cards', async ({ gallery }) => {
  const section = gallery.getByRole('region', { name: 'FadedStrip' });
  const strip = section.locator('[style*="mask-image"]');
  const getOffset = () => strip.evaluate((view) => view.scrollLeft);
  const scrollTo = (offset: number) =>
    strip.evaluate((view, left) => {
      view.scrollLeft = left;
    }, offset);

  await expect(strip).toHaveCSS('mask-image', /100% - 78px/);
  await scrollTo(100);
  // Put at 100, the strip settles at 132 by itself, which takes a moment, hence the poll.
  await expect.poll(getOffset).toBe(132);
  await expect(strip).toHaveCSS('mask-image', /100% - 78px/);
  // The browser limits 5000 to the end of the strip, where the mask no longer ends 78 px early.
  await scrollTo(5000);
  await expect(strip).toHaveCSS('mask-image', /100%,/);
});

import { expect, test } from './support/gallery';

test.use({ webFolder: 'dist/gallery' });

test('one flip of a settings switch is one change', async ({ gallery }) => {
  const settings = gallery.getByRole('region', { name: 'SettingsList' });
  const row = settings.getByRole('switch', { name: 'Уведомления', exact: true });
  const expectChanges = async (count: number) => {
    await expect(settings.getByText(`Переключений: ${count}`, { exact: true })).toBeVisible();
    await expect(row).toBeChecked({ checked: count % 2 === 1 });
  };
  const { width, height } = (await row.boundingBox())!;
  const onSwitch = { position: { x: width - 36, y: height / 2 } };

  await row.click(onSwitch);
  await expectChanges(1);
  await row.tap(onSwitch);
  await expectChanges(2);
  await row.tap({ position: { x: 100, y: height / 2 } });
  await expectChanges(3);
  await row.press(' ');
  await expectChanges(4);
  await settings.getByRole('switch', { name: 'Важные уведомления' }).tap({ force: true });
  await expectChanges(4);
});

test('a new picture shows after one that could not be loaded', async ({ gallery }) => {
  const pictures = gallery.getByRole('region', { name: 'ReleaseCover' });
  const images = pictures.locator('img');
  const loaded = () => images.evaluateAll((all) => all.filter((image) => (image as HTMLImageElement).naturalWidth > 0).length);

  await expect(images).toHaveCount(0);
  await pictures.getByRole('button', { name: 'Битая' }).tap();
  await expect(images).toHaveCount(0);
  await expect(pictures.getByText('ЛН').first()).toBeVisible();
  await pictures.getByRole('button', { name: 'Новая' }).tap();
  await expect.poll(loaded).toBe(7);
});

test('a strip fades while there is more to scroll and rests at its cards', async ({ gallery }) => {
});

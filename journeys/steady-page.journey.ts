import { expect, test } from '@/journeys/support/journey';

const FIELDS = [
  { address: '/settings/public-profile', name: 'Отображаемое имя', offer: 'Открыть' },
  { address: '/release-editor/new', name: 'Основной исполнитель 1', offer: /^Как в прошлых/ },
];

for (const { address, name, offer } of FIELDS) {
  test(`"${name}" stays where it is though an offer above goes`, async ({ page }) => {
    await page.goto(address);
    const field = page.getByRole('textbox', { name, exact: true });
    const button = page.getByRole('button', { name: offer }).first();
    await field.click();
    await expect(button).toBeVisible();
    const place = await field.boundingBox();
    await field.press('F');
    await expect(button).toBeHidden();
    expect(await field.boundingBox()).toEqual(place);
  });
}

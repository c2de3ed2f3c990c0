/*
 * Presses buttons, chips, tabs and fields on the gallery page by touch, mouse and keyboard, and
 * measures how they are laid out. Presses are proved by a counter that the page shows, so a missed
 * or doubled one changes the number. Layout is read from bounding boxes and scroll offsets, partly
 * in a window 320 px wide. The counter runs on within a journey, so the order of its presses
 * matters.
 */
import type { Locator, Page } from '@playwright/test';

import { expect, test } from '@/journeys/support/gallery';

test.use({ webFolder: 'dist/gallery' });

/**
 * A negative x or y taps that many pixels outside the left or top edge; otherwise the tap goes to
 * the middle along that axis. With y -5, a button whose top is at 200 is tapped at 195, halfway
 * across its width.
 */
const tapBeside = async (gallery: Page, control: Locator, { x = 0, y = 0 }) => {
  // The box and the tap both count from the corner of the window, so the control has to be in view
  // before it is measured.
  await control.scrollIntoViewIfNeeded();
  const box = (await control.boundingBox())!;
  await gallery.touchscreen.tap(
    box.x + (x < 0 ? x : box.width / 2),
    box.y + (y < 0 ? y : box.height / 2),
  );
};

test('small controls take touches beyond their edges, busy and disabled ones none', async ({
  gallery,
}) => {
  const presses = gallery.getByText(/^Нажатий: /);
  const button = (region: string, name: string) =>
    gallery
      .getByRole('region', { name: region })
      .getByRole('button', { name, exact: true })
      .first();
  const icons = 'IconButton, CircleAction, CommentFieldButton';
  const chips = 'QuietChip, ChoiceChip';

  await tapBeside(gallery, button('Button', 'compact'), { y: -5 });
  await expect(presses).toHaveText('Нажатий: 1');
  await tapBeside(gallery, button(chips, 'Изменить'), { y: -7 });
  await expect(presses).toHaveText('Нажатий: 2');
  await tapBeside(gallery, button(icons, 'Уведомления'), { x: -3 });
  await expect(presses).toHaveText('Нажатий: 3');
  await tapBeside(gallery, button('PillAction', 'Новый релиз'), { y: -5 });
  await expect(presses).toHaveText('Нажатий: 4');

  // Straight to the middle of each. A raw touch doesn't wait for a control to be enabled, as a
  // locator's tap would.
  await tapBeside(gallery, button(chips, 'Сохраняем'), {});
  await tapBeside(gallery, button(icons, 'Обновляем'), {});
  await tapBeside(gallery, button('PillAction', 'Ждём'), {});
  await tapBeside(gallery, button('PillAction', 'Нет'), {});
  await expect(presses).toHaveText('Нажатий: 4');
  // This one ignores touches while still being reported as enabled, unlike 'Ждём', which is
  // reported as disabled.
  await expect(button(icons, 'Обновляем')).toBeEnabled();
  await expect(button('PillAction', 'Ждём')).toBeDisabled();
});

test('only the keyboard shows the focus and presses what has it', async ({ gallery }) => {
  const search = gallery.getByRole('button', { name: 'Поиск', exact: true });
  const ring = search.locator('[style*="border-width: 2px"]');
  await search.click();
  await expect(ring).toHaveCount(0);
  // Focus set by script, then Tab away and Shift+Tab back, so that it arrives at the button by
  // keyboard.
  await search.focus();
  await gallery.keyboard.press('Tab');
  await gallery.keyboard.press('Shift+Tab');
  await expect(ring).toHaveCount(1);
  await gallery.keyboard.press('Enter');
  await gallery.keyboard.press('Space');
  // One click, one Enter and one Space.
  await expect(gallery.getByText('Нажатий: 3')).toBeVisible();

  const loading = gallery.getByRole('button', { name: 'large' });
  await loading.press('Enter');
  await expect(loading).toBeDisabled();
  await expect(loading).toBeEnabled();
  // The button was disabled for a while after Enter; once it is enabled again, no ring may be left
  // on it.
  await expect(loading.locator('[style*="border-width: 2px"]')).toHaveCount(0);

  const genre = gallery.getByRole('radio', { name: 'Инди' });
  await genre.press(' ');
  await expect(genre).toBeChecked();
});

test('a strip shows its selected tab whole and leaves the own scrolling of the user alone', async ({
  gallery,
}) => {
  const strip = gallery.getByRole('tablist', { name: 'Период' });
  const tab = (name: string) => strip.getByRole('tab', { name });
  const getOffset = () => strip.evaluate((view) => view.scrollLeft);
  await strip.scrollIntoViewIfNeeded();
  await expect(tab('Полгода')).toBeInViewport({ ratio: 1 });

  // press focuses 'Полгода' first, and Tab leaves it. The next Tab and Space select 'Всё время',
  // which must then scroll into view whole.
  await tab('Полгода').press('Tab');
  await gallery.keyboard.press('Tab');
  await gallery.keyboard.press('Space');
  await expect(tab('Всё время')).toHaveAttribute('aria-selected', 'true');
  await expect(tab('Всё время')).toBeInViewport({ ratio: 1 });

  await strip.evaluate((view) => {
    view.scrollLeft = 0;
  });
  // A scroll back to the selected tab could come late. The pause gives it time, and the plain
  // check after it doesn't retry.
  await gallery.waitForTimeout(500);
  expect(await getOffset()).toBe(0);
  await tab('7 дней').tap();
  await gallery.waitForTimeout(500);
  expect(await getOffset()).toBe(0);
});

test('clearing the search keeps the keyboard open', async ({ gallery }) => {
  const search = gallery.getByRole('searchbox', { name: 'Поиск' });
  await search.tap();
  await gallery.keyboard.type('бит');
  const clear = gallery.getByRole('button', { name: 'Очистить поиск' });
  await clear.tap();
  await expect(clear).toBeHidden();
  // The on-screen keyboard stays open as long as the field keeps the focus, which the tap on the
  // button must not take.
  await expect(search).toBeFocused();
  await expect(search).toHaveValue('');
});

test('buttons of a row are equally wide, and below one another where a label needs more', async ({
  gallery,
}) => {
  const rows = gallery.getByRole('region', { name: 'Длинные надписи' });
  const getBox = async (name: string) =>
    (await rows.getByRole('button', { name, exact: true }).first().boundingBox())!;
  const [cancel, save] = [await getBox('Отмена'), await getBox('Сохранить изменения')];
  expect(cancel.y).toBe(save.y);
  // With 0 digits the widths may differ by less than half a pixel.
  expect(cancel.width).toBeCloseTo(save.width, 0);

  // At 320 px the two longer labels no longer fit side by side; the buttons stack but stay equally
  // wide.
  await gallery.setViewportSize({ width: 320, height: 640 });
  const [draft, submit] = [
    await getBox('Сохранить черновик'),
    await getBox('Отправить на модерацию'),
  ];
  expect(submit.y).toBeGreaterThan(draft.y);
  expect(draft.width).toBeCloseTo(submit.width, 0);
});

for (const textScale of [1, 1.5]) {
  test(`long labels stay inside a narrow window with text ${textScale} times as large`, async ({
    gallery,
  }) => {
    await gallery.setViewportSize({ width: 320, height: 640 });
    const group = gallery.getByRole('region', { name: 'Длинные надписи' });
    await group.scrollIntoViewIfNeeded();
    const misplaced = await group.evaluate(async (region, scale) => {
      const texts = [...region.querySelectorAll<HTMLElement>('[dir="auto"]')];
      const sizes = texts.map((text) => getComputedStyle(text));
      // Computed styles are live, so all sizes are worked out before any is changed. Otherwise a
      // text that inherits 16px from another would read 24px after the first change and end at
      // 36px at a scale of 1.5.
      const scaled = sizes.map(({ fontSize, lineHeight }) => ({
        fontSize: `${parseFloat(fontSize) * scale}px`,
        lineHeight: `${parseFloat(lineHeight) * scale}px`,
      }));
      texts.forEach((text, index) => Object.assign(text.style, scaled[index]));
      await new Promise(requestAnimationFrame);

      const { right } = region.getBoundingClientRect();
      // Half a pixel is allowed for fractional layout.
      const isOut = (view: Element) => view.getBoundingClientRect().right > right + 0.5;
      // What a chip can't show ends in an ellipsis.
      const isCut = (text: Element) =>
        !text.textContent.startsWith('Экспериментальная') &&
        (text.scrollWidth > text.clientWidth + 1 || text.scrollHeight > text.clientHeight + 3);
      // The parent is checked too, since a label can fit while the control around it sticks out.
      return texts
        .filter((text) => isOut(text) || isOut(text.parentElement!) || isCut(text))
        .map((text) => text.textContent);
    }, textScale);
    // Compared as a list of texts, so a failure names the labels that don't fit.
    expect(misplaced).toEqual([]);
  });
}

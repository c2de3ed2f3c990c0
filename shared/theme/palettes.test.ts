/*
 * Checks the finished palettes: that the six looks fill the same roles, that chosen roles come out
 * of the right channels and alphas, that the dark bloom follows its curve, and that looks are
 * built in a fixed order.
 */
import { buildByAppearance, PALETTES, type Palette } from '@/shared/theme/palettes';

const EVERY_LOOK = Object.values(PALETTES).flatMap((accents) => Object.values(accents));

it('every look fills the same roles', () => {
  const { mode: _, disabledOpacity: __, ...first } = EVERY_LOOK[0]!;
  // A missing channel or alpha hides inside a text, as in "rgba(undefined, 0.08)", so the text is
  // searched too. Null passes: it is a proper value of overviewShade.
  const isMissing = (value: unknown) => value === undefined || /undefined|NaN/.test(String(value));
  for (const { mode, disabledOpacity, ...roles } of EVERY_LOOK) {
    // Arrays are compared element by element, so the order of the roles has to match as well.
    expect(Object.keys(roles)).toEqual(Object.keys(first));
    expect(Object.entries(roles).filter(([, value]) => isMissing(value))).toEqual([]);
    expect(roles.launchCanvas).toBe('#090909');
    expect(roles.overviewShade === null).toBe(mode === 'light');
  }
});

it.each<[Palette, Partial<Palette>]>([
  [
    PALETTES.dark.mint,
    {
      accent: 'rgb(0, 255, 183)',
      tabSelected: 'rgba(117, 251, 188, 0.08)',
      textSecondary: 'rgba(240, 240, 240, 0.74)',
      // Frames are pure white, texts are not.
      framedFill: 'rgba(255, 255, 255, 0.04)',
      framedIcon: 'rgba(255, 255, 255, 0.5)',
      bottomFadeEdge: 'linear-gradient(to bottom, rgba(9, 9, 9, 0) 0%, rgba(9, 9, 9, 1) 100%)',
    },
  ],
  [
    PALETTES.light.brown,
    {
      accentText: 'rgb(128, 86, 56)',
      framedFill: 'rgba(16, 17, 20, 0.04)',
      framedIcon: 'rgba(16, 17, 20, 0.74)',
      warningFill: 'rgba(217, 115, 13, 0.08)',
      dangerFill: 'rgba(239, 68, 68, 0.08)',
    },
  ],
])('the colours of a look', (palette, roles) => {
  // Compares just the roles named in the row; the palette may hold others.
  expect(palette).toMatchObject(roles);
});

it('the dark bloom fades by its curve', () => {
  // One match for each stop: 0 to 100 percent in steps of 5 makes 21.
  const stops = PALETTES.dark.coral.bloomFade.match(/rgba\([^)]+\) \d+%/g);
  expect(stops).toHaveLength(21);
  expect(stops).toEqual(
    expect.arrayContaining([
      'rgba(255, 255, 255, 0.067) 0%',
      'rgba(57, 57, 57, 0.300) 55%',
      'rgba(30, 30, 30, 0.563) 70%',
      'rgba(19, 19, 19, 0.912) 90%',
      'rgba(17, 17, 17, 1.000) 100%',
    ]),
  );
});

it('looks are built dark ones first', () => {
  const looks: string[] = [];
  buildByAppearance((mode, accent) => looks.push(`${mode} ${accent}`));
  expect(looks).toEqual([
    'dark mint',
    'dark brown',
    'dark coral',
    'light mint',
    'light brown',
    'light coral',
  ]);
});

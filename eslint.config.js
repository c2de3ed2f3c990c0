/**
 * Builds the project's lint rules on top of Expo's. The constants hold import patterns,
 * browser-only members and syntax selectors, and the blocks below hand them out by folder. When
 * several blocks that match a file set the same rule, the options of the last one replace the
 * earlier ones instead of joining them. A block that adds to a rule therefore has to repeat what
 * its files already had, as those for shared/ and for components do with EVERYWHERE.
 */
const expoConfig = require('eslint-config-expo/flat');
const { defineConfig } = require('eslint/config');

/**
 * Import bans for all TypeScript files; blocks that set no-restricted-imports again have to spread
 * this list. Where a pattern of names is given, the rest of the module stays open: FadeIn from
 * react-native-reanimated passes, ZoomIn is reported.
 */
const EVERYWHERE = [
  { regex: '^\\.', message: 'Files of the project are named from its root: @/…' },
  {
    regex: '^react-native-reanimated$',
    importNamePattern: '^(Bounce|Flip|LightSpeed|Pinwheel|Roll|Rotate|Stretch|Zoom)(In|Out)',
    message: 'metro.config.js leaves these entrances and exits out of the app.',
  },
  {
    regex: '^@tanstack/react-query$',
    importNamePattern: '^useMutation$',
    message: 'Every change on the server is a command (useCommand).',
  },
  {
    group: ['expo-router'],
    importNames: ['useLocalSearchParams', 'useGlobalSearchParams'],
    message: 'useAddressParams yields texts alone.',
  },
];
/** The types and the browser know them. */
const BROWSER_ONLY = Object.entries({
  Intl: ['DisplayNames', 'ListFormat', 'PluralRules', 'RelativeTimeFormat', 'Segmenter'],
  Promise: ['allSettled', 'any', 'try', 'withResolvers'],
  Array: ['fromAsync'],
  Map: ['groupBy'],
  Object: ['groupBy'],
}).flatMap(([object, properties]) =>
  properties.map((property) => ({
    object,
    property,
    message: "Not every version of the phone's engine has it.",
  })),
);
/** Modules that live with a feature and serve all. */
const OF_GENERAL_USE = ['messenger/lib/chat-attachments', 'release-editor/lib/release-days'];
/**
 * Looks at which attributes stand on the tag itself, not at their values: a View with aria-label
 * alone is reported, one that also has accessible or id is not. Two blocks use it, since shared/
 * lies outside the files of the first.
 */
const SPOKEN_GROUP = {
  selector:
    "JSXOpeningElement[name.name='View']:has(> JSXAttribute[name.name='aria-label'])" +
    ':not(:has(> JSXAttribute[name.name=/^(collapsable|accessible|aria-hidden|id|nativeID)$/]))',
  message:
    'The phone makes no view of a group that draws nothing, and its name goes unheard: ' +
    'collapsable={false}, or accessible where the group is read as one.',
};
/**
 * Serves two bans on components and routes: the generated hooks and the mutation hooks of the
 * query library. A feature's lib folder is outside their file patterns, so both can be imported
 * there.
 */
const IN_LIB = "What reads or changes the server stands in the feature's lib (useCommand).";

module.exports = defineConfig([
  expoConfig,
  { ignores: ['dist/*', 'android/*', '.expo/*'] },
  {
    files: ['**/*.{ts,tsx}'],
    rules: {
      '@typescript-eslint/consistent-type-definitions': ['warn', 'type'],
      'no-restricted-imports': ['warn', { patterns: EVERYWHERE }],
      'import/order': [
        'warn',
        {
          groups: ['builtin', 'external', 'internal', ['parent', 'sibling', 'index']],
          pathGroups: [{ pattern: '@/**', group: 'internal' }],
          pathGroupsExcludedImportTypes: ['builtin'],
          'newlines-between': 'always',
          alphabetize: { order: 'asc', caseInsensitive: true },
        },
      ],
    },
  },
  {
    files: ['modules/**/*.{ts,tsx}'],
    ignores: ['**/*.test.*'],
    rules: {
      'no-restricted-syntax': [
        'warn',
        {
          selector: 'Literal[value=/^(#([0-9a-f]{3,4}){1,2}$|rgba?\\()/i]',
          message: 'Colours have names in shared/theme.',
        },
        SPOKEN_GROUP,
      ],
    },
  },
  {
    files: ['{modules,platform,shared}/**/*.{ts,tsx}'],
    ignores: ['**/*.test.*'],
    rules: { 'no-restricted-properties': ['warn', ...BROWSER_ONLY] },
  },
  {
    files: ['shared/**/*.{ts,tsx}'],
    rules: {
      'no-restricted-syntax': ['warn', SPOKEN_GROUP],
      'no-restricted-imports': [
        'warn',
        {
          patterns: [
            ...EVERYWHERE,
            {
              regex: `^@/modules/(?!(${OF_GENERAL_USE.join('|')})$)`,
              message: 'shared/ knows no feature.',
            },
          ],
        },
      ],
    },
  },
  {
    files: ['modules/*/components/**/*.{ts,tsx}', 'routes/**/*.{ts,tsx}'],
    rules: {
      'no-restricted-imports': [
        'warn',
        {
          patterns: [
            ...EVERYWHERE,
            {
              group: ['@/shared/api/generated/endpoints/**'],
              importNamePattern: '^use[A-Z]',
              message: IN_LIB,
            },
            {
              group: ['@tanstack/react-query'],
              importNamePattern: '^use.*Mutat',
              message: IN_LIB,
            },
          ],
        },
      ],
    },
  },
]);

const { transformIgnorePatterns } = require('jest-expo/android/jest-preset');

const standIns = require('./platform/stand-ins');

module.exports = {
  preset: 'jest-expo/android',
  resolver: 'react-native-reanimated/jest/resolver.js',
  setupFiles: ['react-native-gesture-handler/jestSetup'],
  // The preset's, and one more package that comes as ES modules.
  transformIgnorePatterns: transformIgnorePatterns.map((pattern) =>
    pattern.replace('(?!(', '(?!(@shopify|'),
  ),
  testPathIgnorePatterns: ['/node_modules/', '/dist/', '/journeys/'],
  moduleNameMapper: {
    '^@/(.*)$': '<rootDir>/$1',
    // Its native half is missing here; the package brings what tests need instead.
    '^react-native-keyboard-controller$': 'react-native-keyboard-controller/jest',
    ...Object.fromEntries(
      Object.entries(standIns).map(([library, file]) => [`^${library}$`, file]),
    ),
  },
};

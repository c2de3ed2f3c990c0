const standIns = require('./platform/stand-ins');

module.exports = {
  preset: 'jest-expo/android',
  setupFiles: ['react-native-gesture-handler/jestSetup'],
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

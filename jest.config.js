const standIns = require('./platform/stand-ins');

module.exports = {
  preset: 'jest-expo/android',
  testPathIgnorePatterns: ['/node_modules/', '/dist/', '/journeys/'],
  moduleNameMapper: {
    '^@/(.*)$': '<rootDir>/$1',
    ...Object.fromEntries(
      Object.entries(standIns).map(([library, file]) => [`^${library}$`, file]),
    ),
  },
};

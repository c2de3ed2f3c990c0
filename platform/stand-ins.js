const path = require('path');

// Native libraries without a working browser version, and the file that plays each of them there.
// Metro follows this table for the browser build, Jest for the unit tests.
const STAND_INS = {
  'expo-secure-store': 'secure-store.ts',
};

module.exports = Object.fromEntries(
  Object.entries(STAND_INS).map(([library, file]) => [library, path.join(__dirname, file)]),
);

// Not from the script itself: libraries try what this browser lacks, and for the stack of each error
// it would read the whole script again, a tenth of a second every time.
// eslint-disable-next-line @typescript-eslint/no-require-imports
queueMicrotask(() => require('expo-router/entry'));

export {};

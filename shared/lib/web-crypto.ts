import { install } from 'react-native-quick-crypto';

install();

/** The Web Crypto interface, which the phone has from a library. */
export const webCrypto: Crypto = globalThis.crypto;

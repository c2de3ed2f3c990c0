/**
 * How server records name a picture: a storage key, a path under "/api/files/image/", a web address
 * or a file on the device.
 */
export type ImageRef = string;

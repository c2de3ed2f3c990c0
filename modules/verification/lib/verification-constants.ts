import { MEGABYTE } from '@/shared/lib/format-megabytes';

export const ENCRYPTION_VERSION = 1;
/** Bytes of an AES-GCM initialisation vector. */
export const IV_SIZE = 12;
/** Personal data is filled up to this size, so that its length tells nothing. */
export const PERSONAL_DATA_SIZE = 2048;
export const LABEL_PREFIX = 'vuduvu-verification/v1';

/** In the cache folder, during one upload. */
export const SEALED_SCAN_NAME = 'verification-scan.bin';
export const SCAN_MAX_BYTES = 10 * MEGABYTE;
export const SCAN_CONTENT_TYPES = ['image/jpeg', 'image/png', 'image/gif', 'application/pdf'];
export const SCAN_TYPE_MESSAGE = 'Загрузите скан в формате JPG, PNG, GIF или PDF';

export const MAX_NAME_LENGTH = 100;
export const MAX_PASSPORT_NUMBER_LENGTH = 20;
export const EARLIEST_BIRTH_DATE = '1900-01-01';
export const PHONE_NUMBER = /^\+?[0-9\s()-]{10,20}$/;

export const MY_VERIFICATION_QUERY_KEY = ['verification', 'mine'] as const;

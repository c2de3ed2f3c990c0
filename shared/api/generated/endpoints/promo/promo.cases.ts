/*
 * Samples for reading the promo overview and for sending one track to pitching; the body includes
 * Cyrillic text and a list of photo keys.
 */
import type { OperationCase } from '@/shared/api/generated/endpoints/operation-case';

export const cases: OperationCase[] = [
  { name: 'promoOverview', sends: 'GET /promo' },
  {
    name: 'promoSubmitPitching',
    sends: 'POST /promo/pitching',
    data: {
      releaseId: 'r1',
      trackId: 't1',
      trackDescription: 'Песня',
      artistBio: 'Группа',
      photoKeys: ['photos/1.jpg'],
    },
  },
];

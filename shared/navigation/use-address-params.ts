import { useRoute } from 'expo-router';
import { useMemo } from 'react';

import { decodePercent } from '@/shared/lib/decode-percent';

/**
 * What the address says about its screen, texts alone: a link may name a parameter twice, which the
 * router hands over as a list. The result is the same one until the address is opened again.
 */
export function useAddressParams<Params extends { [name in keyof Params]?: string }>(): Params {
  const { name: pattern, params } = useRoute();

  return useMemo(() => {
    const texts = Object.entries(params ?? {}).filter(
      (entry): entry is [string, string] => typeof entry[1] === 'string',
    );
    return Object.fromEntries(
      // Only what stands in the path comes as it was written there.
      texts.map(([name, text]) => [
        name,
        pattern.includes(`[${name}]`) ? (decodePercent(text) ?? text) : text,
      ]),
    ) as Params;
  }, [pattern, params]);
}

/*
 * Draws a country's flag from the SVG texts in `FLAG_XML`, or nothing for a code without one;
 * `hasCountryFlag` lets callers ask beforehand.
 */
import { SvgXml } from 'react-native-svg';

import { FLAG_XML } from '@/shared/ui/icons/country-flags';

export const COUNTRY_FLAG_SIZE = 20;

type CountryFlagProps = {
  /** ISO 3166-1 code in upper case. */
  code: string;
  size?: number;
};

export function hasCountryFlag(code: string): boolean {
  // Own keys only: `in` would also find inherited names such as `constructor`.
  return Object.hasOwn(FLAG_XML, code);
}

export function CountryFlag({ code, size = COUNTRY_FLAG_SIZE }: CountryFlagProps) {
  if (!hasCountryFlag(code)) return null;
  return <SvgXml xml={FLAG_XML[code] ?? null} width={size} height={size} />;
}

export const WRONG_ADDRESS = 'Проверьте адрес ссылки';

/** The address as it is saved: people leave its scheme out. */
export function withProtocol(typed: string): string {
  const address = typed.trim();
  return /^https?:\/\//i.test(address) ? address : `https://${address}`;
}

/** The parts by which people know an address; null where not even a host can be read. */
export function readWebAddress(typed: string): { host: string; path: string } | null {
  const [, host, path = ''] = /^https?:\/\/([^/?#\s]+)([^?#\s]*)/i.exec(withProtocol(typed)) ?? [];
  if (!host) return null;
  return { host: host.replace(/^www\./i, '').toLowerCase(), path: path.replace(/\/$/, '') };
}

/** Whether a typed address can lead to a page: names such as "@leya" and e-mail addresses can't. */
export const isWebAddress = (typed: string): boolean =>
  !/\s/.test(typed.trim()) && /^[^.@][^@]*\.[^@]*[^.@]$/.test(readWebAddress(typed)?.host ?? '');

import { useState } from 'react';

/**
 * Keys for the rows of a list that has none of its own. No row takes over the key of a removed one: a
 * quick second tap on "remove" would pass for a press on the same button, and remove the next row.
 */
export function useRowKeys(count: number) {
  const [removedKeys, setRemovedKeys] = useState<number[]>([]);
  const keys = Array.from({ length: count + removedKeys.length }, (_, key) => key)
    .filter((key) => !removedKeys.includes(key))
    .slice(0, count);
  return { keys, forgetKey: (key: number) => setRemovedKeys([...removedKeys, key]) };
}

import { useEffect, useState } from 'react';

/** The value as it was when it last rested for the whole delay. */
export function useDebouncedValue<Value>(value: Value, delayMs: number): Value {
  const [rested, setRested] = useState(() => value);

  useEffect(() => {
    const timer = setTimeout(() => setRested(() => value), delayMs);
    return () => clearTimeout(timer);
  }, [value, delayMs]);

  return rested;
}

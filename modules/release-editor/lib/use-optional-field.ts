import { useState } from 'react';

/** Opened by its add row or by its value, and open still while emptied for another one. */
export function useOptionalField(hasValue: boolean) {
  const [isOpen, setIsOpen] = useState(hasValue);
  if (hasValue && !isOpen) setIsOpen(true);
  return { isOpen, setIsOpen };
}

/** Whether one of the texts holds the searched one, in any letter case. Nothing searched is everywhere. */
export const includesText = (
  searched: string | undefined,
  ...texts: (string | null | undefined)[]
): boolean => {
  const text = searched?.trim().toLowerCase() ?? '';
  return texts.some((each) => (each ?? '').toLowerCase().includes(text));
};

/** A word of the server's tables as people write it: "OPEN_BOX" is "open box". For what has no label of its own. */
export const enumWords = (value?: string | null): string => (value ?? '').toLowerCase().replaceAll('_', ' ');

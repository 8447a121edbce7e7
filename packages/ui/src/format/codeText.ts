/** The server's code in plain words, for the middle of a text: "on hold" for ON_HOLD. */
export const codeWords = (code?: string | null): string => (code ?? '').toLowerCase().replaceAll('_', ' ');

/** The server's code in plain words, for the beginning of a text: "On hold". */
export function codeText(code: string): string {
  const words = codeWords(code);
  return words.charAt(0).toUpperCase() + words.slice(1);
}

/** The server's code as people read it: "On hold" for ON_HOLD. */
export function codeText(code: string): string {
  const words = code.toLowerCase().replaceAll('_', ' ');
  return words.charAt(0).toUpperCase() + words.slice(1);
}

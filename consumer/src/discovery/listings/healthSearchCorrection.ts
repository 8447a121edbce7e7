const HEALTH_SEARCH_CORRECTIONS = new Map([
  ['paracetmol', 'paracetamol'],
  ['paracetemol', 'paracetamol'],
  ['amoxycillin', 'amoxicillin'],
  ['amoxcillin', 'amoxicillin'],
  ['ibuprofin', 'ibuprofen'],
  ['glucometre', 'glucometer'],
  ['thermometre', 'thermometer'],
  ['thermomter', 'thermometer'],
]);

/** The search with its misspelt medicines put right; null when there are none. */
export function healthSearchCorrection(text: string): string | null {
  const typed = text.trim();
  const corrected = typed.replace(/[a-z]+/gi, (word) => HEALTH_SEARCH_CORRECTIONS.get(word.toLowerCase()) ?? word);
  return corrected === typed ? null : corrected;
}

/** What most people call their places. */
export const USUAL_NAMES = ['Home', 'Work', 'School'];

const FIRST_NAMES = ['Home', 'Work'];

/** What a new place is probably called. "School" is never guessed: a shop would be saved as one. */
export const freeName = (places: readonly { label: string }[] = []): string => {
  const taken = places.map(({ label }) => label.trim().toLowerCase());
  return FIRST_NAMES.find((name) => !taken.includes(name.toLowerCase())) ?? '';
};

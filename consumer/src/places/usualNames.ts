/** What most people call their places. */
export const USUAL_NAMES = ['Home', 'Work', 'School'];

/** The first usual name that no place has yet; none when all are taken. */
export const freeName = (places: readonly { label: string }[] = []): string => {
  const taken = places.map(({ label }) => label.trim().toLowerCase());
  return USUAL_NAMES.find((name) => !taken.includes(name.toLowerCase())) ?? '';
};

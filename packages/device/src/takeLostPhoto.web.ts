/** A browser's tab outlives its file chooser, so no photo gets lost. */
export const takeLostPhoto: typeof import('./takeLostPhoto').takeLostPhoto = async () => null;

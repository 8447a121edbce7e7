/** A browser's tab outlives its file chooser. */
export const takeLostPhoto: typeof import('./takeLostPhoto').takeLostPhoto = async () => null;

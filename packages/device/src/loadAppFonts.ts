/** On the phone the fonts are part of the app. */
export function loadAppFonts(): void {}

export const loadAppFonts = () => undefined;

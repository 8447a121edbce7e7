/** The `load` of a screen that is not built yet. */
export const comingLater = async () => (await import('./PlaceholderScreen')).PlaceholderScreen;

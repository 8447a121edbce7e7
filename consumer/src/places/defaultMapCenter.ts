/** Where a map starts as long as no place is known. */
export const DEFAULT_MAP_CENTER = { lat: 2.2499, lng: 32.8998 };

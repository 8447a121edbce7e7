import type { loadAppFonts as phone } from './loadAppFonts';

// Each file is a web address here: the bundler puts it in the place of the import.
const FILES: Record<number, string> = {
  400: require('@expo-google-fonts/plus-jakarta-sans/400Regular/PlusJakartaSans_400Regular.ttf'),
  500: require('@expo-google-fonts/plus-jakarta-sans/500Medium/PlusJakartaSans_500Medium.ttf'),
  600: require('@expo-google-fonts/plus-jakarta-sans/600SemiBold/PlusJakartaSans_600SemiBold.ttf'),
  700: require('@expo-google-fonts/plus-jakarta-sans/700Bold/PlusJakartaSans_700Bold.ttf'),
  800: require('@expo-google-fonts/plus-jakarta-sans/800ExtraBold/PlusJakartaSans_800ExtraBold.ttf'),
};

/** The browser loads a weight when the first text needs it. */
export const loadAppFonts: typeof phone = () => {
  for (const [weight, url] of Object.entries(FILES)) {
    document.fonts.add(new FontFace('Plus Jakarta Sans', `url(${url})`, { weight, display: 'swap' }));
  }
};

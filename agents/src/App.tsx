/*
 * Draws the app's name as a title in the partners theme, after the fonts were asked for.
 */
import { loadAppFonts } from '@marevo/device';
import { pudoPartnersTheme, ThemedText, ThemeProvider } from '@marevo/ui';

loadAppFonts();

export function App() {
  return (
    <ThemeProvider theme={pudoPartnersTheme}>
      <ThemedText variant="title">Marevo Agents</ThemedText>
    </ThemeProvider>
  );
}

import { ErrorBoundary, pudoPartnersTheme, ThemeProvider } from '@marevo/ui';
import { SafeAreaProvider } from 'react-native-safe-area-context';
import { SessionGate } from './SessionGate';

export function Root() {
  return (
    <SafeAreaProvider>
      <ThemeProvider theme={pudoPartnersTheme}>
        <ErrorBoundary>
          <SessionGate />
        </ErrorBoundary>
      </ThemeProvider>
    </SafeAreaProvider>
  );
}

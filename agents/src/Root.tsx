import { ErrorBoundary, pudoPartnersTheme, ThemeProvider } from '@marevo/ui';
import { initialWindowMetrics, SafeAreaProvider } from 'react-native-safe-area-context';
import { SessionGate } from './SessionGate';

export function Root() {
  return (
    // Without these metrics a phone draws nothing until it has reported its insets.
    <SafeAreaProvider initialMetrics={initialWindowMetrics}>
      <ThemeProvider theme={pudoPartnersTheme}>
        <ErrorBoundary>
          <SessionGate />
        </ErrorBoundary>
      </ThemeProvider>
    </SafeAreaProvider>
  );
}

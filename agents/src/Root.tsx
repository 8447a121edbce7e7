import { ErrorBoundary, pudoPartnersTheme, ThemeProvider } from '@marevo/ui';
import { QueryClientProvider } from '@tanstack/react-query';
import { SafeAreaProvider } from 'react-native-safe-area-context';
import { queryCache } from './session/queryCache';
import { SessionGate } from './session/SessionGate';

export function Root() {
  return (
    <SafeAreaProvider>
      <ThemeProvider theme={pudoPartnersTheme}>
        <QueryClientProvider client={queryCache}>
          <ErrorBoundary>
            <SessionGate />
          </ErrorBoundary>
        </QueryClientProvider>
      </ThemeProvider>
    </SafeAreaProvider>
  );
}

import { Button, ErrorBoundary, LoadError, ScreenContainer } from '@marevo/ui';
import { useQuery } from '@tanstack/react-query';
import { StyleSheet } from 'react-native';
import { SafeAreaView } from 'react-native-safe-area-context';
import { apiAddress } from '../session/apiAddress';
import { BusyView } from '../session/BusyView';
import { bearerToken } from '../session/bearerToken';
import type { AssistedOverlay } from './AssistedOverlay';

// In a record of its own, since the cache would take a bare component for an updater.
const loadRoot = async (mode: AssistedOverlay['mode']) => ({
  Root: await (await import('./featureSets')).featureSets[mode](),
});

/** The feature set that serves the customer, loaded when it is first needed. */
export function AssistedRoot({ overlay, onExit }: { overlay: AssistedOverlay; onExit: () => void }) {
  const { mode, context, name } = overlay;
  const { data, error, isFetching, refetch } = useQuery({
    queryKey: ['assisted-root', mode],
    queryFn: () => loadRoot(mode),
    staleTime: Number.POSITIVE_INFINITY,
    networkMode: 'always',
  });
  const agentToken = bearerToken();

  if (error) {
    return (
      <SafeAreaView style={styles.fill}>
        <ScreenContainer>
          <LoadError error={error} onRetry={() => void refetch()} retrying={isFetching} />
          <Button variant="secondary" block onPress={onExit}>
            Back to Agent
          </Button>
        </ScreenContainer>
      </SafeAreaView>
    );
  }
  if (!data || !agentToken) return <BusyView />;
  return (
    <ErrorBoundary onHome={onExit} homeLabel="Back to Agent">
      <data.Root
        key={context.id}
        context={context}
        name={name}
        agentToken={agentToken}
        apiBase={apiAddress()}
        onExit={onExit}
      />
    </ErrorBoundary>
  );
}

const styles = StyleSheet.create({ fill: { flex: 1 } });

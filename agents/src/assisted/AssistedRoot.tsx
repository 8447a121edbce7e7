/*
 * Shows the consumer or wholesale shop for an open assisted session. The mode picks a loader, and
 * the loaded component gets the context, the agent's token and the server address. A failed load
 * gives an error with a way back; until both component and token are there, a busy view stands in.
 */
import {
  type AssistedCommerceProps,
  BusyView,
  Button,
  ErrorBoundary,
  LoadError,
  ScreenContainer,
  useLazyPart,
} from '@marevo/ui';
import { StyleSheet } from 'react-native';
import { SafeAreaView } from 'react-native-safe-area-context';
import { apiAddress } from '../session/apiAddress';
import { bearerToken } from '../session/bearerToken';
import type { AssistedOverlay } from './AssistedOverlay';

/**
 * The imports sit inside functions, so nothing loads until one is called. At module level the
 * functions also stay the same between renders.
 */
const ROOTS = {
  consumer: async () => (await import('./featureSets')).featureSets.consumer(),
  wholesale: async () => (await import('./featureSets')).featureSets.wholesale(),
};

interface AssistedRootProps extends Pick<AssistedCommerceProps, 'orderNumbers' | 'readOrderNumbers' | 'onExit'> {
  overlay: AssistedOverlay;
}

/** The feature set that serves the customer, loaded when it is first needed. */
export function AssistedRoot({ overlay, onExit, ...numbers }: AssistedRootProps) {
  const { mode, context, name, orderId } = overlay;
  const { part: Root, failure } = useLazyPart(ROOTS[mode]);
  const agentToken = bearerToken();

  if (failure) {
    return (
      <SafeAreaView style={styles.fill}>
        <ScreenContainer>
          <LoadError {...failure} />
          <Button variant="secondary" block onPress={onExit}>
            Back to Agent
          </Button>
        </ScreenContainer>
      </SafeAreaView>
    );
  }
  if (!Root || !agentToken) return <BusyView />;
  // The key remounts the shop when the context id changes, so state held for one context does not
  // pass to the next.
  return (
    <ErrorBoundary onHome={onExit} homeLabel="Back to Agent">
      <Root
        key={context.id}
        context={context}
        name={name}
        agentToken={agentToken}
        apiBase={apiAddress()}
        orderId={orderId}
        onExit={onExit}
        {...numbers}
      />
    </ErrorBoundary>
  );
}

const styles = StyleSheet.create({ fill: { flex: 1 } });

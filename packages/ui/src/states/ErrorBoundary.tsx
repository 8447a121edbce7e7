import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { Button } from '../controls/buttons/Button';
import { ThemedText } from '../controls/text/ThemedText';
import { TOKENS } from '../theme/tokens';
import { CatchFailure } from './CatchFailure';
import { EmptyState } from './EmptyState';

interface ErrorBoundaryProps {
  children?: ReactNode;
  /** A new value, such as the address of the screen, brings the children back without a tap. */
  resetKey?: unknown;
  onHome?: () => void;
  homeLabel?: string;
}

/** Keeps a screen that fails while drawing from taking the rest of the app with it. */
export function ErrorBoundary({ children, resetKey, onHome, homeLabel = 'Go to start' }: ErrorBoundaryProps) {
  return (
    <CatchFailure
      name="ErrorBoundary"
      resetKey={resetKey}
      renderFailure={(error, reset) => (
        <View testID="error-boundary" style={styles.view}>
          <EmptyState
            tone="alert"
            icon="alert-circle"
            title="This screen stopped working"
            description="Nothing you saved was lost. Try again, and if it keeps happening, go back and open it again."
          />
          <View style={styles.buttons}>
            <Button variant="secondary" icon="refresh" onPress={reset}>
              Try again
            </Button>
            {onHome && (
              <Button
                variant="secondary"
                icon="home"
                onPress={() => {
                  reset();
                  onHome();
                }}
              >
                {homeLabel}
              </Button>
            )}
          </View>
          {__DEV__ && (
            <ThemedText variant="caption" selectable style={styles.message}>
              {error instanceof Error ? error.message : String(error)}
            </ThemedText>
          )}
        </View>
      )}
    >
      {children}
    </CatchFailure>
  );
}

const styles = StyleSheet.create({
  view: { padding: TOKENS.space[4], gap: 12 },
  buttons: { flexDirection: 'row', flexWrap: 'wrap', justifyContent: 'center', gap: 8 },
  message: { textAlign: 'center', opacity: 0.6 },
});

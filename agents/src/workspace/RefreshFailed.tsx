/*
 * Shows a warning banner with a retry button that displays its loading state while `retrying` is
 * true.
 */
import { InlineAlert, TOKENS } from '@marevo/ui';
import { StyleSheet, View } from 'react-native';

/** What shows of the account may be old. */
export function RefreshFailed({ retrying, onRetry }: { retrying: boolean; onRetry: () => void }) {
  return (
    <View style={styles.banner}>
      <InlineAlert tone="alert" action={{ label: 'Try again', loading: retrying, onPress: onRetry }}>
        Could not check your account. Check your connection.
      </InlineAlert>
    </View>
  );
}

/**
 * `paddingBottom` overrides `padding` on that side, so the banner adds no gap beneath itself. It
 * fills narrow screens and is centred at 680 on wider ones.
 */
const styles = StyleSheet.create({
  banner: { width: '100%', maxWidth: 680, alignSelf: 'center', padding: TOKENS.space[4], paddingBottom: 0 },
});

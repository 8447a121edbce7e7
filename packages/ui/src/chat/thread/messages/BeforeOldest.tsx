import { StyleSheet, View } from 'react-native';
import { Button } from '../../../controls/buttons/Button';
import { ThemedText } from '../../../controls/text/ThemedText';
import { TOKENS } from '../../../theme/tokens';

export interface BeforeOldestProps {
  hasOlder: boolean;
  loading: boolean;
  failed: boolean;
  load: () => void;
}

/** Stands above the oldest message that has been read. */
export function BeforeOldest({ hasOlder, loading, failed, load }: BeforeOldestProps) {
  return (
    <View style={styles.end}>
      {hasOlder && (
        <Button size="sm" variant="secondary" loading={loading} onPress={load} style={styles.button}>
          Load earlier messages
        </Button>
      )}
      {failed && (
        <ThemedText variant="bodySmall" tone="alert" accessibilityLiveRegion="polite" style={styles.text}>
          Earlier messages could not load. Try again.
        </ThemedText>
      )}
      <ThemedText variant="caption" tone="muted" style={styles.text}>
        Messages are for talking only. Pickup, handover, collection and delivery are confirmed only in their own steps.
      </ThemedText>
    </View>
  );
}

const styles = StyleSheet.create({
  end: { alignItems: 'center', gap: TOKENS.space[2], paddingBottom: TOKENS.space[2] },
  button: { alignSelf: 'center' },
  text: { maxWidth: 360, textAlign: 'center' },
});

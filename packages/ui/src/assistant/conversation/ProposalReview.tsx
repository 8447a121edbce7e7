import { StyleSheet, View } from 'react-native';
import { Button } from '../../controls/buttons/Button';
import { Card } from '../../controls/cards/Card';
import { ThemedText } from '../../controls/text/ThemedText';
import { TOKENS } from '../../theme/tokens';

interface ProposalReviewProps {
  /** What the proposal would do. */
  label: string;
  onConfirm: () => void;
  onCancel: () => void;
}

/** Asks before a proposed action changes something. */
export function ProposalReview({ label, onConfirm, onCancel }: ProposalReviewProps) {
  return (
    <Card padding="sm" style={styles.card}>
      <ThemedText variant="caption" tone="muted">
        Review before it happens
      </ThemedText>
      <ThemedText variant="subheading">{label}</ThemedText>
      <ThemedText variant="bodySmall" tone="muted">
        Nothing changes until you confirm. Your permission is checked again when it runs.
      </ThemedText>
      <View style={styles.buttons}>
        <Button onPress={onConfirm}>Confirm</Button>
        <Button variant="secondary" onPress={onCancel}>
          Cancel
        </Button>
      </View>
    </Card>
  );
}

const styles = StyleSheet.create({
  card: { gap: TOKENS.space[1] },
  buttons: { flexDirection: 'row', flexWrap: 'wrap', gap: TOKENS.space[2], paddingTop: TOKENS.space[2] },
});

import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { Button } from '../../controls/buttons/Button';
import { Card } from '../../controls/cards/Card';
import { TextInput } from '../../controls/inputs/TextInput';
import { ThemedText } from '../../controls/text/ThemedText';
import { TOKENS } from '../../theme/tokens';
import { useOneAction } from '../../writes/useOneAction';

interface ReportPhotoProps {
  onSend: (reason: string) => Promise<void>;
  onCancel: () => void;
}

export function ReportPhoto({ onSend, onCancel }: ReportPhotoProps) {
  const [reason, setReason] = useState('');
  const { busy, run } = useOneAction();
  return (
    <Card style={styles.card}>
      <ThemedText variant="heading">Report this photo</ThemedText>
      <ThemedText variant="bodySmall" tone="muted">
        Marevo staff will look at it and can remove it from the chat. The sender is not told who reported it.
      </ThemedText>
      <TextInput
        label="What is wrong with it? (optional)"
        value={reason}
        onChangeText={setReason}
        maxLength={300}
        multiline
        testID="chat-photo-report-reason"
      />
      <View style={styles.buttons}>
        <Button variant="secondary" disabled={busy} onPress={onCancel}>
          Cancel
        </Button>
        <Button
          variant="danger"
          loading={busy}
          onPress={() => void run('report', () => onSend(reason.trim()))}
          testID="chat-photo-report-send"
        >
          Report photo
        </Button>
      </View>
    </Card>
  );
}

const styles = StyleSheet.create({
  card: { gap: TOKENS.space[3] },
  buttons: { flexDirection: 'row', flexWrap: 'wrap', justifyContent: 'flex-end', gap: TOKENS.space[2] },
});

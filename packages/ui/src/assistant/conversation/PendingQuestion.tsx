import { StyleSheet, View } from 'react-native';
import { ChatBubble } from '../../chat/conversation/ChatBubble';
import { Button } from '../../controls/buttons/Button';
import { ThemedText } from '../../controls/text/ThemedText';
import { TOKENS } from '../../theme/tokens';

interface PendingQuestionProps {
  text: string;
  hasImage: boolean;
  onRetry?: () => void;
  retryDisabled: boolean;
}

/** A question whose outcome is not known. */
export function PendingQuestion({ text, hasImage, onRetry, retryDisabled }: PendingQuestionProps) {
  return (
    <View style={styles.question}>
      <ChatBubble mine>
        <ThemedText selectable>{text || (hasImage ? '[photo]' : '')}</ThemedText>
      </ChatBubble>
      <ThemedText variant="caption" tone="muted" style={styles.note}>
        Could not confirm the request. Check your conversation before retrying.
      </ThemedText>
      {onRetry && (
        <Button
          size="sm"
          variant="secondary"
          icon="refresh"
          disabled={retryDisabled}
          onPress={onRetry}
          style={styles.retry}
        >
          Retry
        </Button>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  question: { gap: TOKENS.space[1] },
  note: { textAlign: 'right' },
  retry: { alignSelf: 'flex-end' },
});

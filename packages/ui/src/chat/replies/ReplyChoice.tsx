import { StyleSheet, View } from 'react-native';
import { Button } from '../../controls/buttons/Button';
import { ThemedText } from '../../controls/text/ThemedText';
import type { ReplyTemplate } from './replyTemplate';

interface ReplyChoiceProps {
  reply: ReplyTemplate;
  onPick: (text: string) => void;
}

/** Puts one reply into the message box. */
export function ReplyChoice({ reply: { label, text, missing }, onPick }: ReplyChoiceProps) {
  return (
    <Button
      size="sm"
      variant="secondary"
      accessibilityLabel={`Put the reply "${label}" in the message box`}
      onPress={() => onPick(text)}
    >
      <View style={styles.label}>
        <ThemedText variant="label" numberOfLines={2}>
          {label}
        </ThemedText>
        {missing.length > 0 && (
          <ThemedText variant="caption" tone="muted">
            Fill in missing details
          </ThemedText>
        )}
      </View>
    </Button>
  );
}

const styles = StyleSheet.create({ label: { flexShrink: 1, maxWidth: 260 } });

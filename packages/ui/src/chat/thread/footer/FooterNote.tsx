import { StyleSheet } from 'react-native';
import { ThemedText } from '../../../controls/text/ThemedText';
import { TOKENS } from '../../../theme/tokens';

interface FooterNoteProps {
  text: string;
  /** For what keeps the message from going out. */
  urgent?: boolean;
}

/** A line above the composer. */
export function FooterNote({ text, urgent = false }: FooterNoteProps) {
  return (
    <ThemedText
      variant={urgent ? 'bodySmall' : 'caption'}
      tone={urgent ? 'alert' : 'muted'}
      accessibilityLiveRegion="polite"
      style={styles.note}
    >
      {text}
    </ThemedText>
  );
}

const styles = StyleSheet.create({ note: { paddingHorizontal: TOKENS.space[2] } });

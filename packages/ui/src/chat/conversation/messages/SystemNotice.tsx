import { StyleSheet } from 'react-native';
import { ThemedText } from '../../../controls/text/ThemedText';
import { useTheme } from '../../../theme/ThemeProvider';
import { TOKENS } from '../../../theme/tokens';
import { SpokenOnArrival } from './Arrivals';
import type { ChatListMessage } from './chatListMessage';

/** Something that happened in the conversation, told by neither side. */
export function SystemNotice({ message: { id, text, body, testID } }: { message: ChatListMessage }) {
  const { neutralBg } = useTheme();
  return (
    <SpokenOnArrival
      id={id}
      testID={testID}
      accessible
      accessibilityLabel={text ?? (typeof body === 'string' ? body : undefined)}
      style={[styles.notice, { backgroundColor: neutralBg }]}
    >
      {typeof body === 'string' ? (
        <ThemedText variant="bodySmall" tone="muted" on={neutralBg} style={styles.text}>
          {body}
        </ThemedText>
      ) : (
        body
      )}
    </SpokenOnArrival>
  );
}

const styles = StyleSheet.create({
  notice: {
    alignSelf: 'center',
    maxWidth: '88%',
    marginTop: 12,
    paddingVertical: TOKENS.space[2],
    paddingHorizontal: TOKENS.space[3],
    borderRadius: TOKENS.radius.lg,
  },
  text: { textAlign: 'center' },
});

import { StyleSheet, View } from 'react-native';
import { Icon } from '../../controls/icons/Icon';
import { ThemedText } from '../../controls/text/ThemedText';
import { useTheme } from '../../theme/ThemeProvider';
import { statusColors } from '../../theme/tints';
import { TOKENS } from '../../theme/tokens';

interface MerchantChatNoticeProps {
  text?: string | null;
  testID?: string;
}

/** The server's warning above a conversation. */
export function MerchantChatNotice({ text, testID = 'merchant-chat-notice' }: MerchantChatNoticeProps) {
  const { fg, bg, border } = statusColors(useTheme(), 'warning');
  if (!text) return null;
  return (
    <View
      testID={testID}
      accessible
      accessibilityRole="alert"
      style={[styles.strip, { backgroundColor: bg, borderColor: border }]}
    >
      <Icon name="warning" size={16} color={fg} />
      <ThemedText variant="caption" style={[styles.text, { color: fg }]}>
        {text}
      </ThemedText>
    </View>
  );
}

const styles = StyleSheet.create({
  strip: {
    width: '100%',
    flexDirection: 'row',
    alignItems: 'flex-start',
    gap: TOKENS.space[2],
    paddingVertical: TOKENS.space[2],
    paddingHorizontal: TOKENS.space[4],
    borderBottomWidth: 1,
  },
  text: { flex: 1 },
});

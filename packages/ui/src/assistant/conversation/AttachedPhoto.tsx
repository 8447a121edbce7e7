import { StyleSheet } from 'react-native';
import { Icon } from '../../controls/icons/Icon';
import { Pressable } from '../../controls/Pressable';
import { ThemedText } from '../../controls/text/ThemedText';
import { useHighlight } from '../../controls/useHighlight';
import { useTheme } from '../../theme/ThemeProvider';
import { TOKENS } from '../../theme/tokens';

/** Tells that a photo goes with the question. A tap takes it away. */
export function AttachedPhoto({ onRemove }: { onRemove: () => void }) {
  const { neutralBg, border, textMuted } = useTheme();
  const { focusRing, handlers } = useHighlight();
  return (
    <Pressable
      accessibilityRole="button"
      accessibilityLabel="Photo attached. Remove it"
      onPress={onRemove}
      {...handlers}
      style={[styles.chip, { backgroundColor: neutralBg, borderColor: border }, focusRing]}
    >
      <Icon name="camera" size={16} color={textMuted} />
      <ThemedText variant="label">Photo attached</ThemedText>
      <Icon name="close" size={16} color={textMuted} />
    </Pressable>
  );
}

const styles = StyleSheet.create({
  chip: {
    flexDirection: 'row',
    alignItems: 'center',
    alignSelf: 'flex-start',
    gap: TOKENS.space[2],
    minHeight: TOKENS.touchTarget,
    paddingHorizontal: TOKENS.space[3],
    borderWidth: 1,
    borderRadius: TOKENS.radius.pill,
  },
});

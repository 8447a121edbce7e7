/*
 * Draws a chevron and a label as one pressable row with the link role; it does not navigate by
 * itself, so the caller's `onPress` has to.
 */
import { StyleSheet } from 'react-native';
import { Icon } from '../controls/icons/Icon';
import { Pressable } from '../controls/Pressable';
import { ThemedText } from '../controls/text/ThemedText';
import { useHighlight } from '../controls/useHighlight';
import { useTheme } from '../theme/ThemeProvider';
import { TOKENS } from '../theme/tokens';

interface BackLinkProps {
  /**
   * Both shown and given to screen readers as the link's name.
   */
  label: string;
  onPress: () => void;
  testID?: string;
}

/** Leads from a page to the one that it belongs to. */
export function BackLink({ label, onPress, testID }: BackLinkProps) {
  const { text, textMuted, neutralBg } = useTheme();
  // `focusRing` comes last in the style list, so it wins over the hover style where both set the
  // same property.
  const { hovered, focusRing, handlers } = useHighlight({ offset: 0, color: text });
  return (
    <Pressable
      testID={testID}
      accessibilityRole="link"
      accessibilityLabel={label}
      onPress={onPress}
      {...handlers}
      style={[styles.link, hovered && { backgroundColor: neutralBg }, focusRing]}
    >
      <Icon name="chevron-left" size={18} color={textMuted} />
      <ThemedText variant="label" tone="muted" style={styles.label}>
        {label}
      </ThemedText>
    </Pressable>
  );
}

/**
 * `flex-start` keeps the tappable area as wide as its content in a column; `maxWidth` with the
 * label's `flexShrink` makes a long label wrap within the parent.
 */
const styles = StyleSheet.create({
  link: {
    flexDirection: 'row',
    alignItems: 'center',
    alignSelf: 'flex-start',
    gap: 4,
    minHeight: TOKENS.touchTarget,
    maxWidth: '100%',
    marginLeft: -4,
    paddingRight: 8,
    borderRadius: TOKENS.radius.md,
  },
  label: { flexShrink: 1 },
});

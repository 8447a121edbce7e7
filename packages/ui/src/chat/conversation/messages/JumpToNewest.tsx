import { StyleSheet, View } from 'react-native';
import { Icon } from '../../../controls/icons/Icon';
import { Pressable } from '../../../controls/Pressable';
import { ThemedText } from '../../../controls/text/ThemedText';
import { useHighlight } from '../../../controls/useHighlight';
import { countOf } from '../../../format/countOf';
import { useTheme } from '../../../theme/ThemeProvider';
import { TOKENS } from '../../../theme/tokens';

/** Floats over a chat while its newest messages are out of sight. */
export function JumpToNewest({ missed, onPress }: { missed: number; onPress: () => void }) {
  const { elevated, neutralBg, border } = useTheme();
  const { hovered, focusRing, handlers } = useHighlight();
  const count = countOf(missed, 'new message');
  return (
    <View style={styles.place}>
      <Pressable
        accessibilityRole="button"
        accessibilityLabel={missed > 0 ? `${count}. Jump to the newest` : 'Jump to the newest message'}
        onPress={onPress}
        {...handlers}
        style={({ pressed }) => [
          styles.pill,
          { backgroundColor: pressed || hovered ? neutralBg : elevated, borderColor: border },
          focusRing,
        ]}
      >
        <Icon name="chevron-down" size={18} />
        <ThemedText variant="label">{missed > 0 ? count : 'Newest'}</ThemedText>
      </Pressable>
    </View>
  );
}

const styles = StyleSheet.create({
  place: { position: 'absolute', left: 0, right: 0, bottom: 12, alignItems: 'center', pointerEvents: 'box-none' },
  pill: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 6,
    minHeight: TOKENS.touchTarget,
    paddingHorizontal: TOKENS.space[4],
    borderWidth: 1,
    borderRadius: TOKENS.radius.pill,
    shadowColor: TOKENS.shadowColor,
    ...TOKENS.elevation.raised,
  },
});

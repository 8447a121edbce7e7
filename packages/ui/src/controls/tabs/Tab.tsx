import { type LayoutChangeEvent, StyleSheet, View, type ViewStyle } from 'react-native';
import type { Theme } from '../../theme/buildTheme';
import { useTheme } from '../../theme/ThemeProvider';
import { readableOn, tintBackground, tintForeground } from '../../theme/tints';
import { TOKENS } from '../../theme/tokens';
import { Icon } from '../icons/Icon';
import { Pressable } from '../Pressable';
import { ThemedText } from '../text/ThemedText';
import { INNER_RING, useHighlight } from '../useHighlight';
import type { TabItem, TabsVariant } from './tabItem';

interface TabProps {
  tab: TabItem;
  variant: TabsVariant;
  selected: boolean;
  onPress: () => void;
  onLayout: (event: LayoutChangeEvent) => void;
}

/** One tab of a strip. */
export function Tab({ tab: { label, icon, count, testID }, variant, selected, onPress, onLayout }: TabProps) {
  const theme = useTheme();
  const { hovered, focusRing, handlers } = useHighlight(INNER_RING);
  const accent = tintForeground(theme.primaryAction, theme);
  const color = selected ? accent : theme.textMuted;
  const labelColor = selected || variant === 'underline' ? color : theme.text;
  const countFill = selected ? tintBackground(theme.primaryAction, theme, 22) : theme.neutralBg;
  return (
    <Pressable
      testID={testID}
      role="tab"
      aria-selected={selected}
      accessibilityLabel={count === undefined ? label : `${label}, ${count}`}
      onPress={onPress}
      onLayout={onLayout}
      {...handlers}
      hitSlop={variant === 'pill' ? PILL_HIT_SLOP : undefined}
      style={[
        styles.tab,
        styles[variant],
        variant === 'pill' ? pillColors(theme, selected, hovered) : underlineColor(theme, selected),
        focusRing,
      ]}
    >
      {icon && <Icon name={icon} size={18} color={color} strokeWidth={selected ? 2.25 : 2} />}
      <ThemedText numberOfLines={1} style={{ color: labelColor, fontWeight: selected ? '600' : '500' }}>
        {label}
      </ThemedText>
      {count !== undefined && (
        <View style={[styles.count, { backgroundColor: countFill }]}>
          <ThemedText variant="caption" style={[styles.figures, { color: readableOn(countFill, color, theme) }]}>
            {count > 999 ? '999+' : count}
          </ThemedText>
        </View>
      )}
    </Pressable>
  );
}

function underlineColor(theme: Theme, selected: boolean): ViewStyle {
  return { borderBottomColor: selected ? theme.primaryAction : 'transparent' };
}

function pillColors(theme: Theme, selected: boolean, hovered: boolean): ViewStyle {
  if (!selected) return { borderColor: theme.border, backgroundColor: hovered ? theme.neutralBg : 'transparent' };
  return {
    borderColor: tintBackground(theme.primaryAction, theme, 40),
    backgroundColor: tintBackground(theme.primaryAction, theme, 14),
  };
}

const PILL_HEIGHT = 36;
const PILL_REACH = (TOKENS.touchTarget - PILL_HEIGHT) / 2;
const PILL_HIT_SLOP = { top: PILL_REACH, bottom: PILL_REACH };

const styles = StyleSheet.create({
  tab: { flexDirection: 'row', alignItems: 'center', gap: 6 },
  underline: { minHeight: TOKENS.touchTarget, paddingHorizontal: 4, borderBottomWidth: 2 },
  pill: { minHeight: PILL_HEIGHT, paddingHorizontal: 14, borderWidth: 1, borderRadius: TOKENS.radius.pill },
  count: {
    minWidth: 20,
    minHeight: 20,
    alignItems: 'center',
    justifyContent: 'center',
    paddingHorizontal: 6,
    borderRadius: TOKENS.radius.pill,
  },
  figures: { fontWeight: '700', fontVariant: ['tabular-nums'] },
});

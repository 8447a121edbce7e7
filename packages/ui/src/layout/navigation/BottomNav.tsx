import { StyleSheet, View } from 'react-native';
import { Icon } from '../../controls/icons/Icon';
import { Pressable } from '../../controls/Pressable';
import { FittingText } from '../../controls/text/FittingText';
import { useHighlight } from '../../controls/useHighlight';
import { useSafeInsets } from '../../surroundings/useSafeInsets';
import { useTheme } from '../../theme/ThemeProvider';
import { TOKENS } from '../../theme/tokens';
import { CountBadge } from './CountBadge';
import { navColors } from './navColors';
import type { NavItem, NavListProps } from './navItem';

/** The navigation bar at the bottom edge; it keeps its items clear of the gesture bar and of cut-outs. */
export function BottomNav({ items, tone = 'surface', itemRole = 'link' }: NavListProps) {
  const colors = navColors(useTheme(), tone);
  const { bottom, left, right } = useSafeInsets();
  return (
    <View
      accessibilityRole={itemRole === 'tab' ? 'tablist' : undefined}
      style={[
        styles.bar,
        { backgroundColor: colors.bar, borderTopColor: colors.divider },
        { paddingBottom: 8 + bottom, paddingLeft: 4 + left, paddingRight: 4 + right },
      ]}
    >
      {items.map((item) => (
        <BarItem key={item.key} item={item} itemRole={itemRole} colors={colors} />
      ))}
    </View>
  );
}

interface BarItemProps extends Required<Pick<NavListProps, 'itemRole'>> {
  item: NavItem;
  colors: ReturnType<typeof navColors>;
}

function BarItem({ item, itemRole, colors }: BarItemProps) {
  const { label, icon, count, active = false, onPress, testID } = item;
  const { focusRing, handlers } = useHighlight({ offset: 0, color: colors.active });
  const color = active ? colors.active : colors.inactive;
  return (
    <Pressable
      {...handlers}
      testID={testID}
      accessibilityRole={itemRole}
      aria-selected={itemRole === 'tab' ? active : undefined}
      onPress={onPress}
      style={[styles.item, focusRing]}
    >
      <View style={[styles.indicator, active && { backgroundColor: colors.indicator }]}>
        <Icon name={icon} size={22} color={color} strokeWidth={active ? 2.25 : 1.9} />
        <CountBadge count={count} size={16} style={styles.count} />
      </View>
      <FittingText
        variant="caption"
        numberOfLines={1}
        style={[styles.label, { color, fontWeight: active ? '600' : '500' }]}
      >
        {label}
      </FittingText>
    </Pressable>
  );
}

const styles = StyleSheet.create({
  bar: { flexDirection: 'row', width: '100%', paddingTop: 6, borderTopWidth: 1 },
  item: {
    flex: 1,
    minWidth: 0,
    minHeight: 56,
    paddingHorizontal: 2,
    alignItems: 'center',
    justifyContent: 'center',
    gap: 4,
    borderRadius: TOKENS.radius.md,
  },
  indicator: {
    width: 56,
    height: 30,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: TOKENS.radius.pill,
  },
  count: { position: 'absolute', top: -2, right: 8 },
  label: { letterSpacing: -0.2, textAlign: 'center' },
});

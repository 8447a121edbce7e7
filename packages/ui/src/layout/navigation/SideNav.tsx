import { StyleSheet, View } from 'react-native';
import { Icon } from '../../controls/icons/Icon';
import { Pressable } from '../../controls/Pressable';
import { Text } from '../../controls/text/Text';
import { useHighlight } from '../../controls/useHighlight';
import { FONT_SIZE } from '../../theme/fontSize';
import { useTheme } from '../../theme/ThemeProvider';
import { tintChrome } from '../../theme/tints';
import { TOKENS } from '../../theme/tokens';
import { CountBadge } from './CountBadge';
import { navColors } from './navColors';
import type { NavItem, NavListProps } from './navItem';

/** A vertical list of destinations. */
export function SideNav({ items, tone = 'chrome', itemRole = 'link' }: NavListProps) {
  return (
    <View accessibilityRole={itemRole === 'tab' ? 'tablist' : undefined} style={styles.list}>
      {items.map((item) => (
        <ListItem key={item.key} item={item} tone={tone} itemRole={itemRole} />
      ))}
    </View>
  );
}

interface ListItemProps extends Required<Pick<NavListProps, 'tone' | 'itemRole'>> {
  item: NavItem;
}

function ListItem({ item, tone, itemRole }: ListItemProps) {
  const { label, icon, count, active = false, onPress, testID } = item;
  const theme = useTheme();
  const colors = navColors(theme, tone);
  const touched = tone === 'surface' ? theme.neutralBg : tintChrome(theme.chromeText, theme, 8);
  const { hovered, focusRing, handlers } = useHighlight({ offset: 0, color: colors.active });
  const color = active ? colors.active : colors.inactive;
  return (
    <Pressable
      {...handlers}
      testID={testID}
      accessibilityRole={itemRole}
      aria-selected={active}
      onPress={onPress}
      style={({ pressed }) => [
        styles.item,
        (pressed || hovered) && { backgroundColor: touched },
        active && { backgroundColor: colors.indicator },
        focusRing,
      ]}
    >
      <Icon name={icon} size={18} color={color} />
      <Text numberOfLines={1} style={[styles.label, { color, fontWeight: active ? '600' : '500' }]}>
        {label}
      </Text>
      <CountBadge count={count} size={20} />
    </Pressable>
  );
}

const styles = StyleSheet.create({
  list: { gap: 2 },
  item: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 10,
    minHeight: 40,
    paddingHorizontal: 10,
    borderRadius: TOKENS.radius.md,
  },
  label: { flex: 1, fontSize: FONT_SIZE.body },
});

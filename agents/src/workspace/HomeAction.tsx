/*
 * Draws one large pressable row with a tinted icon, a title over a description, and a chevron. It
 * keeps no state of its own: the caller gives the words, the icon and what a press does. The
 * MasterHome component in MasterHome.tsx builds its page from it.
 */
import {
  Icon,
  type IconName,
  Pressable,
  Text,
  ThemedText,
  TOKENS,
  tintBackground,
  tintForeground,
  useTheme,
} from '@marevo/ui';
import { StyleSheet, View } from 'react-native';

interface HomeActionProps {
  title: string;
  /**
   * Used twice: as visible text under the title and as the hint that a screen reader gives after
   * the title.
   */
  description: string;
  icon: IconName;
  onPress: () => void;
}

/** A large way into one part of the work. */
export function HomeAction({ title, description, icon, onPress }: HomeActionProps) {
  // Theme colours are known only while rendering, so they are merged inline over the fixed styles
  // below.
  const theme = useTheme();
  return (
    <Pressable
      accessibilityRole="button"
      accessibilityLabel={title}
      accessibilityHint={description}
      onPress={onPress}
      style={({ pressed }) => [
        styles.row,
        { borderColor: theme.border, backgroundColor: theme.elevated },
        pressed && styles.pressed,
      ]}
    >
      <View style={[styles.tile, { backgroundColor: tintBackground(theme.primaryAction, theme) }]}>
        <Icon name={icon} size={36} color={tintForeground(theme.primaryAction, theme)} />
      </View>
      <View style={styles.body}>
        <Text style={[styles.title, { color: theme.text }]}>{title}</Text>
        <ThemedText tone="muted">{description}</ThemedText>
      </View>
      <Icon name="chevron-right" size={24} color={theme.textMuted} />
    </Pressable>
  );
}

/**
 * The height is a minimum, so a long description or larger system text makes the row grow. The
 * body takes the width that the tile and the chevron leave.
 */
const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: TOKENS.space[4],
    minHeight: 116,
    padding: TOKENS.space[4],
    borderWidth: 1,
    borderRadius: TOKENS.radius.xl,
  },
  pressed: { opacity: 0.75 },
  tile: { width: 60, height: 60, alignItems: 'center', justifyContent: 'center', borderRadius: TOKENS.radius.lg },
  body: { flex: 1, minWidth: 0, gap: 2 },
  title: { fontSize: 21, lineHeight: 28, fontWeight: '800' },
});

import { ASSISTANT_FAB_CLEARANCE, Pressable, ThemedText, tintForeground, useTheme } from '@marevo/ui';
import { INNER_RING, useHighlight } from '@marevo/ui/useHighlight';
import { ScrollView, StyleSheet, useWindowDimensions } from 'react-native';
import type { ConsumerVerticalKey } from '../../verticals/consumerVerticalContract';
import { type BrowseNode, nodeKey } from '../browseNodes/browseNode';

interface GroupMenuProps {
  vertical: ConsumerVerticalKey;
  groups: readonly BrowseNode[];
  /** Left out if "For you" is chosen. */
  chosen?: BrowseNode;
  onChoose: (group?: BrowseNode) => void;
}

/** The groups of a marketplace, at the left of what is in them. */
export function GroupMenu({ vertical, groups, chosen, onChoose }: GroupMenuProps) {
  const { neutralBg } = useTheme();
  const window = useWindowDimensions().width;
  const width = Math.max(88, Math.min(126, Math.round(0.27 * window)));
  return (
    <ScrollView
      keyboardShouldPersistTaps="handled"
      showsVerticalScrollIndicator={false}
      style={[styles.menu, { width, backgroundColor: neutralBg }]}
      contentContainerStyle={styles.content}
    >
      <MenuEntry name="For you" selected={!chosen} onPress={() => onChoose()} />
      {groups.map((group) => (
        <MenuEntry
          key={nodeKey(group)}
          name={group.name}
          // Names who sells: shops and people have groups of parts with the same names.
          seller={vertical === 'MOTORS' ? SELLERS[group.domain] : undefined}
          selected={group === chosen}
          onPress={() => onChoose(group)}
        />
      ))}
    </ScrollView>
  );
}

const SELLERS: Partial<Record<BrowseNode['domain'], string>> = { GOODS: 'Merchants', USED: 'Personal sellers' };

interface MenuEntryProps {
  name: string;
  seller?: string;
  selected: boolean;
  onPress: () => void;
}

function MenuEntry({ name, seller, selected, onPress }: MenuEntryProps) {
  const theme = useTheme();
  const { focusRing, handlers } = useHighlight(INNER_RING);
  const mark = selected && {
    backgroundColor: theme.surface,
    borderLeftColor: tintForeground(theme.primaryAction, theme),
  };
  return (
    <Pressable
      {...handlers}
      accessibilityRole="button"
      accessibilityLabel={seller ? `${name}, ${seller}` : name}
      aria-selected={selected}
      onPress={onPress}
      style={({ pressed }) => [styles.entry, mark, pressed && styles.pressed, focusRing]}
    >
      <ThemedText variant="caption" style={selected && styles.selected}>
        {name}
      </ThemedText>
      {seller && (
        <ThemedText variant="caption" tone="muted">
          {seller}
        </ThemedText>
      )}
    </Pressable>
  );
}

const styles = StyleSheet.create({
  menu: { flexGrow: 0, flexShrink: 0 },
  content: { paddingBottom: ASSISTANT_FAB_CLEARANCE },
  entry: {
    minHeight: 48,
    justifyContent: 'center',
    // Little room at the end: on a small phone, a word such as "developments" would go on in the next line.
    paddingLeft: 6,
    paddingRight: 2,
    paddingVertical: 6,
    borderLeftWidth: 3,
    borderLeftColor: 'transparent',
  },
  pressed: { opacity: 0.75 },
  selected: { fontWeight: '700' },
});

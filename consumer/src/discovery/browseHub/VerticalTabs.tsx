import { Pressable, ThemedText, tintForeground, useTheme } from '@marevo/ui';
import { INNER_RING, useHighlight } from '@marevo/ui/useHighlight';
import { StyleSheet, View } from 'react-native';
import type { ConsumerVerticalKey } from '../../verticals/consumerVerticalContract';
import { HOME_LABELS } from '../../verticals/homeLabels';
import { HOME_VERTICAL_ORDER } from '../../verticals/homeVerticalRows';
import { HomeVerticalArt } from '../verticalTiles/HomeVerticalArt';

interface VerticalTabsProps {
  active: ConsumerVerticalKey;
  onChange: (vertical: ConsumerVerticalKey) => void;
}

/** The marketplaces, four to a row. */
export const VerticalTabs = ({ active, onChange }: VerticalTabsProps) => (
  <View role="tablist" accessibilityLabel="Marketplaces" style={styles.tabs}>
    {HOME_VERTICAL_ORDER.map((vertical) => (
      <VerticalTab
        key={vertical}
        vertical={vertical}
        selected={vertical === active}
        onPress={() => onChange(vertical)}
      />
    ))}
  </View>
);

interface VerticalTabProps {
  vertical: ConsumerVerticalKey;
  selected: boolean;
  onPress: () => void;
}

function VerticalTab({ vertical, selected, onPress }: VerticalTabProps) {
  const theme = useTheme();
  const { focusRing, handlers } = useHighlight(INNER_RING);
  const label = HOME_LABELS[vertical];
  return (
    <Pressable
      {...handlers}
      accessibilityRole="tab"
      accessibilityLabel={label}
      aria-selected={selected}
      onPress={onPress}
      style={({ pressed }) => [
        styles.tab,
        { borderBottomColor: selected ? tintForeground(theme.primaryAction, theme) : 'transparent' },
        pressed && { backgroundColor: theme.neutralBg },
        focusRing,
      ]}
    >
      <HomeVerticalArt kind={vertical} size={30} />
      <ThemedText variant="caption" numberOfLines={1} style={selected && styles.selected}>
        {label}
      </ThemedText>
    </Pressable>
  );
}

const styles = StyleSheet.create({
  tabs: { flexDirection: 'row', flexWrap: 'wrap' },
  tab: { width: '25%', minHeight: 52, alignItems: 'center', justifyContent: 'center', borderBottomWidth: 2 },
  selected: { fontWeight: '700' },
});

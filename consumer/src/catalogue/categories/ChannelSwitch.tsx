/*
 * Draws two tabs and reports the one pressed. It keeps no choice of its own: the selected tab
 * follows from `value`, so the parent has to pass the new channel back for the switch to move.
 */
import { Pressable, ThemedText, TOKENS, useTheme } from '@marevo/ui';
import { useHighlight } from '@marevo/ui/useHighlight';
import { StyleSheet, View } from 'react-native';
import type { CatalogueChannel } from '../../records/CatalogueTree';

/**
 * Listed in the order of the tabs. `as const` keeps the channels as literal types, which
 * `onChange` needs.
 */
const CHANNELS = [
  { channel: 'B2C', label: 'Shop' },
  { channel: 'C2C', label: 'Used' },
] as const;

interface ChannelSwitchProps {
  value: CatalogueChannel;
  /**
   * Also called when the tab that is already selected is pressed.
   */
  onChange: (channel: CatalogueChannel) => void;
}

/** Chooses between what shops and what people sell. */
export function ChannelSwitch({ value, onChange }: ChannelSwitchProps) {
  const { neutralBg } = useTheme();
  return (
    <View accessibilityRole="tablist" style={[styles.pill, { backgroundColor: neutralBg }]}>
      {CHANNELS.map(({ channel, label }) => (
        <Channel key={channel} label={label} selected={channel === value} onPress={() => onChange(channel)} />
      ))}
    </View>
  );
}

/**
 * Separate from the switch so that each tab has its own focus state from `useHighlight`.
 */
function Channel({ label, selected, onPress }: { label: string; selected: boolean; onPress: () => void }) {
  // Both colours are needed because the text is told which background it really stands on.
  const { surface, neutralBg } = useTheme();
  const { focusRing, handlers } = useHighlight();
  return (
    <Pressable
      accessibilityRole="tab"
      aria-selected={selected}
      onPress={onPress}
      {...handlers}
      style={[styles.tab, selected && { backgroundColor: surface }, focusRing]}
    >
      <ThemedText variant="label" tone={selected ? 'default' : 'muted'} on={selected ? surface : neutralBg}>
        {label}
      </ThemedText>
    </Pressable>
  );
}

const styles = StyleSheet.create({
  pill: { flexDirection: 'row', padding: TOKENS.space[1], borderRadius: TOKENS.radius.pill },
  tab: {
    flex: 1,
    minHeight: TOKENS.touchTarget,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: TOKENS.radius.pill,
  },
});

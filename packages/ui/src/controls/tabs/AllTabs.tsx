import { useState } from 'react';
import { ScrollView, StyleSheet, useWindowDimensions } from 'react-native';
import { PALETTE } from '../../theme/palette';
import { useTheme } from '../../theme/ThemeProvider';
import { tintBackground } from '../../theme/tints';
import { TOKENS } from '../../theme/tokens';
import { DialogOption } from '../dialogs/DialogOption';
import { DialogSheet } from '../dialogs/DialogSheet';
import { Icon } from '../icons/Icon';
import { Pressable } from '../Pressable';
import { ThemedText } from '../text/ThemedText';
import { INNER_RING, useHighlight } from '../useHighlight';
import type { TabItem } from './tabItem';

interface AllTabsProps {
  tabs: readonly TabItem[];
  active: string;
  onChange: (key: string) => void;
  testID?: string;
}

/** The button after a long strip, with the list of all its tabs. */
export function AllTabs({ tabs, active, onChange, testID }: AllTabsProps) {
  const theme = useTheme();
  const window = useWindowDimensions();
  const { focusRing, handlers } = useHighlight(INNER_RING);
  const [open, setOpen] = useState(false);
  const current = tabs.find((tab) => tab.key === active)?.label ?? '';
  return (
    <>
      <Pressable
        testID={testID}
        accessibilityRole="button"
        accessibilityLabel={`All sections (${tabs.length}). Current: ${current}`}
        onPress={() => setOpen(true)}
        {...handlers}
        style={[styles.button, { borderLeftColor: theme.border }, focusRing]}
      >
        <Icon name="menu" size={16} />
        <ThemedText variant="label">All</ThemedText>
      </Pressable>
      {open && (
        <DialogSheet
          label="All sections"
          width={420}
          maxWidth={window.width - 2 * TOKENS.space[4]}
          maxHeight={0.8}
          dimColor={`${PALETTE.navy}73`}
          dismissible
          onClose={() => setOpen(false)}
        >
          <ThemedText variant="label" tone="muted" accessibilityRole="header" style={styles.heading}>
            All sections
          </ThemedText>
          <ScrollView keyboardShouldPersistTaps="handled" style={styles.list} contentContainerStyle={styles.content}>
            {tabs.map(({ key, label, icon, count }) => (
              <DialogOption
                key={key}
                role="button"
                label={label}
                icon={icon}
                detail={count?.toString()}
                selected={key === active}
                selectedFill={tintBackground(theme.primaryAction, theme, 12)}
                onPress={() => {
                  setOpen(false);
                  onChange(key);
                }}
              />
            ))}
          </ScrollView>
        </DialogSheet>
      )}
    </>
  );
}

const styles = StyleSheet.create({
  button: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 6,
    minHeight: TOKENS.touchTarget,
    paddingHorizontal: TOKENS.space[3],
    borderLeftWidth: 1,
  },
  heading: { paddingHorizontal: TOKENS.space[4], paddingTop: TOKENS.space[4], paddingBottom: TOKENS.space[2] },
  list: { flexGrow: 0 },
  content: { paddingBottom: TOKENS.space[2] },
});

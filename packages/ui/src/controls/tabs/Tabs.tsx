import { type ComponentRef, useCallback, useEffect, useRef, useState } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { useTheme } from '../../theme/ThemeProvider';
import { TOKENS } from '../../theme/tokens';
import { AllTabs } from './AllTabs';
import { Tab } from './Tab';
import type { TabItem, TabsVariant } from './tabItem';

interface TabsProps {
  tabs: readonly TabItem[];
  /** The key of the selected tab. */
  active: string;
  onChange: (key: string) => void;
  variant?: TabsVariant;
  accessibilityLabel?: string;
  testID?: string;
}

/** From this number on, a list of all tabs stands beside the strip. */
const MANY_TABS = 7;

const PAGE_PADDING = TOKENS.space[4];

/**
 * A strip of tabs that scrolls sideways, up to the edge of the page: a word that is cut there says that more follow. The
 * caller owns the selected one.
 */
export function Tabs({ tabs, active, onChange, variant = 'underline', accessibilityLabel, testID }: TabsProps) {
  const { border } = useTheme();
  const strip = useRef<ComponentRef<typeof ScrollView>>(null);
  const positions = useRef(new Map<string, number>());
  const [width, setWidth] = useState(0);
  const isMany = tabs.length >= MANY_TABS;

  const showActive = useCallback(() => {
    const position = positions.current.get(active);
    if (width === 0 || position === undefined) return;
    strip.current?.scrollTo({ x: Math.max(0, position - width / 3), animated: false });
  }, [active, width]);
  useEffect(showActive, [showActive]);

  const place = (key: string, x: number) => {
    // Later moves, as when a count grows, leave the strip where the user has scrolled it.
    const isNew = !positions.current.has(key);
    positions.current.set(key, x);
    if (isNew && key === active) showActive();
  };

  return (
    <View style={styles.bar}>
      {variant === 'underline' && <View style={[styles.line, { backgroundColor: border }]} />}
      <ScrollView
        ref={strip}
        horizontal
        showsHorizontalScrollIndicator={false}
        keyboardShouldPersistTaps="handled"
        testID={testID}
        onLayout={({ nativeEvent }) => setWidth(nativeEvent.layout.width)}
        style={[styles.strip, !isMany && styles.toEdge]}
        contentContainerStyle={!isMany && styles.clearOfEdge}
      >
        <View role="tablist" accessibilityLabel={accessibilityLabel} style={styles[variant]}>
          {tabs.map((tab) => (
            <Tab
              key={tab.key}
              tab={tab}
              variant={variant}
              selected={tab.key === active}
              onPress={() => onChange(tab.key)}
              onLayout={({ nativeEvent }) => place(tab.key, nativeEvent.layout.x)}
            />
          ))}
        </View>
      </ScrollView>
      {isMany && <AllTabs tabs={tabs} active={active} onChange={onChange} testID={testID && `${testID}-all`} />}
    </View>
  );
}

const styles = StyleSheet.create({
  bar: { flexDirection: 'row', alignItems: 'center', width: '100%' },
  line: { position: 'absolute', left: 0, right: 0, bottom: 0, height: 1 },
  strip: { flex: 1 },
  toEdge: { marginRight: -PAGE_PADDING },
  clearOfEdge: { paddingRight: PAGE_PADDING },
  underline: { flexDirection: 'row', gap: TOKENS.space[4] },
  pill: { flexDirection: 'row', alignItems: 'center', gap: TOKENS.space[2], paddingVertical: 4 },
});

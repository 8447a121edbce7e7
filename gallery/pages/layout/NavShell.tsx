/*
 * Runs the navigation shell as a working page, with the buttons that change its settings inside
 * it. One state holds the key of the current tab; the items built from it feed the shell and both
 * side lists, so a press in one of them moves the mark in all and changes the title. The screen
 * edges travel another way: this page provides the safe area context itself, which replaces the
 * device's values for everything below it.
 */
import { Button, HeaderAction, Logo, type NavItem, NavShell, SideNav, ThemedText, useTheme } from '@marevo/ui';
import { useState } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { SafeAreaInsetsContext } from 'react-native-safe-area-context';
import { Sample } from '../../frame/Sample';

export const bare = true;

/**
 * The counts cover a small number, a three-digit one, zero and none at all. "as const" keeps keys
 * and icon names as literals, so the icons still fit the item type.
 */
const TABS = [
  { key: 'home', label: 'Home', icon: 'home' },
  { key: 'orders', label: 'Orders', icon: 'package', count: 3 },
  { key: 'chats', label: 'Chats', icon: 'chats', count: 120 },
  { key: 'saved', label: 'Saved for later', icon: 'saved', count: 0 },
  { key: 'profile', label: 'Profile', icon: 'profile' },
] as const;

/** A phone with a status bar and a gesture bar, which a browser does not have. */
const PHONE = { top: 32, bottom: 24, left: 0, right: 0 };
const NO_INSETS = { top: 0, bottom: 0, left: 0, right: 0 };

export function Page() {
  const { chrome } = useTheme();
  const [shown, setShown] = useState('home');
  // The toggle compares with PHONE by identity, so this state has to hold one of the two constants
  // themselves. A copy with the same numbers would count as different, and the first press would
  // set PHONE again and change nothing on screen.
  const [insets, setInsets] = useState(PHONE);
  const [tone, setTone] = useState<'chrome' | 'surface'>('chrome');
  const [showNav, setShowNav] = useState(true);
  // Rebuilt on each render, so the active mark follows the state. After a press on Orders the
  // state is "orders", and that comparison alone is true, since the keys are unique.
  const items: NavItem[] = TABS.map((tab) => ({ ...tab, active: tab.key === shown, onPress: () => setShown(tab.key) }));

  // These actions stand on the chrome colour and leave onChrome at its default. The one placed on
  // the page surface further down sets it to false.
  const header = (
    <View style={[styles.header, { backgroundColor: chrome }]}>
      <Logo size="sm" showTagline={false} />
      <View style={styles.actions}>
        <HeaderAction icon="assistant" label="Ask" accessibilityLabel="Ask the assistant" onPress={() => undefined} />
        <HeaderAction icon="cart" label="Cart" onPress={() => undefined} />
      </View>
    </View>
  );
  return (
    <SafeAreaInsetsContext.Provider value={insets}>
      <NavShell items={items} tone={tone} showNav={showNav} header={header}>
        <ScrollView keyboardShouldPersistTaps="handled" contentContainerStyle={styles.content}>
          <ThemedText variant="title">{TABS.find(({ key }) => key === shown)?.label}</ThemedText>
          <Sample name="Settings of this page" row>
            <Button variant="secondary" onPress={() => setTone(tone === 'chrome' ? 'surface' : 'chrome')}>
              Other tone
            </Button>
            <Button variant="secondary" onPress={() => setInsets(insets === PHONE ? NO_INSETS : PHONE)}>
              Screen edges
            </Button>
            <Button variant="secondary" onPress={() => setShowNav(!showNav)}>
              Navigation bar
            </Button>
          </Sample>
          <Sample name="Header action on the page surface" row>
            <HeaderAction icon="arrow-left" label="Back" onChrome={false} onPress={() => undefined} />
          </Sample>
          <Sample name="Side list">
            <View style={[styles.side, { backgroundColor: chrome }]}>
              <SideNav items={items} />
            </View>
            <View style={styles.side}>
              <SideNav items={items} tone="surface" />
            </View>
          </Sample>
        </ScrollView>
      </NavShell>
    </SafeAreaInsetsContext.Provider>
  );
}

/**
 * Both side lists share the 240 wide box; the chrome background is added only to the first, as the
 * second uses the surface tone.
 */
const styles = StyleSheet.create({
  header: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    paddingLeft: 16,
    paddingRight: 6,
    paddingVertical: 4,
  },
  actions: { flexDirection: 'row' },
  content: { padding: 16, gap: 20 },
  side: { width: 240, padding: 8 },
});

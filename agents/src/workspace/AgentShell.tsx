/*
 * Frames the screens of a workspace with a header above and tabs below or, in a wide window, at
 * the left. The route decides the title, the selected tab and, with the tabs of the workspace,
 * which header buttons appear; taps are only reported, through onNavigate and onBack. While the
 * agent writes, the header is emptied. The shell's one piece of state is the screen on which the
 * agent has written, which keeps a screen reader from announcing its title twice.
 */
import {
  FittingText,
  Icon,
  type IconName,
  Pressable,
  StatusBarOn,
  Text,
  TOKENS,
  TYPE,
  useIsComposing,
  useTheme,
} from '@marevo/ui';
import { useKeyboardShown } from '@marevo/ui/useKeyboardShown';
import { type ReactNode, useState } from 'react';
import { StyleSheet, useWindowDimensions, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { type AgentRouteKey, ROUTE_TITLES } from './routes';

interface Tab {
  route: AgentRouteKey;
  label: string;
  icon: IconName;
}

/**
 * From this width on the tabs stand beside the screen: a window 850 wide has them at the left, one
 * of 849 at the bottom.
 */
const WIDE = 850;
const HOME: Tab = { route: 'home', label: 'Home', icon: 'home' };
const CUSTOMERS: Tab = { route: 'commerce', label: 'Customers', icon: 'users' };
const AGENTS: Tab = { route: 'agents', label: 'My agents', icon: 'users' };
const MONEY_AND_CHATS: Tab[] = [
  { route: 'money', label: 'Money', icon: 'wallet' },
  { route: 'chat', label: 'Chats', icon: 'chats' },
];
/**
 * Routes whose header has no "Account" button. None of them is a tab, so they show "Back" instead.
 */
const WITHOUT_ACCOUNT: AgentRouteKey[] = ['ai', 'account', 'security', 'apply-agent', 'apply-master'];

interface AgentShellProps {
  master: boolean;
  route: AgentRouteKey;
  onNavigate: (route: AgentRouteKey) => void;
  onBack: () => void;
  children: ReactNode;
}

/** Header and tabs around the screens of a workspace. */
export function AgentShell({ master, route, onNavigate, onBack, children }: AgentShellProps) {
  const theme = useTheme();
  // The header takes the top inset as its padding, so that its colour reaches under the status
  // bar; the outer view takes the other three.
  const { top, bottom, left, right } = useSafeAreaInsets();
  const wide = useWindowDimensions().width >= WIDE;
  // While the agent writes, the header is empty: on a small phone, what they answer needs its room above the keyboard.
  const isKeyboardUp = useKeyboardShown(route);
  // Both must hold, as a field can keep the focus after the keyboard has gone. The hook has to
  // stand first: behind the `&&` it would be skipped in some renders, which React does not allow.
  const isWriting = useIsComposing() && isKeyboardUp;
  // The route on which the agent has written, kept until the route changes. On "ai" it becomes
  // "ai" when writing starts and stays so when the keyboard closes, which silences the returning
  // title. On the next route it no longer matches and is cleared, so a later visit to "ai" is
  // announced again.
  const [writtenOn, setWrittenOn] = useState<AgentRouteKey>();
  const wroteOn = isWriting || writtenOn === route ? route : undefined;
  // React renders again at once when state is set during rendering. The condition ends this after
  // one round, because the stored value then equals the computed one; without it the rendering
  // would never settle.
  if (writtenOn !== wroteOn) setWrittenOn(wroteOn);
  // A master workspace gets Home, My agents, Money and Chats; a commerce workspace has Customers
  // in second place.
  const tabs = [HOME, master ? AGENTS : CUSTOMERS, ...MONEY_AND_CHATS];
  const strip = route !== 'ai' && (
    <View
      accessibilityRole="tablist"
      style={[wide ? styles.side : styles.bottom, { borderColor: theme.border, backgroundColor: theme.elevated }]}
    >
      {tabs.map((tab) => (
        <ShellTab key={tab.route} tab={tab} wide={wide} selected={tab.route === route} onPress={onNavigate} />
      ))}
    </View>
  );
  // The children keep their place between the two spots for the tabs, one of which is empty. So
  // turning a tablet, which may move the tabs, does not mount the screen anew and lose what was
  // typed.
  return (
    <View
      style={[
        styles.fill,
        { paddingBottom: bottom, paddingLeft: left, paddingRight: right, backgroundColor: theme.elevated },
      ]}
    >
      <StatusBarOn color={theme.chrome} />
      <View style={[styles.header, { backgroundColor: theme.chrome, paddingTop: top }]}>
        {!isWriting && (
          <>
            {!tabs.some((tab) => tab.route === route) && (
              // Each page has a button of its own, so that a double tap leaves only one page.
              <HeaderButton key={route} label="Back" icon="chevron-left" onPress={onBack} />
            )}
            <View style={styles.title}>
              <FittingText
                key={route}
                accessibilityRole="header"
                // A screen reader says which screen has opened, but not again when the title comes back after writing.
                accessibilityLiveRegion={wroteOn ? 'none' : 'polite'}
                style={[styles.titleText, { color: theme.chromeText }]}
              >
                {ROUTE_TITLES[route]}
              </FittingText>
              {master && route === 'home' && (
                <Text style={[TYPE.bodySmall, { color: theme.chromeText }]}>Master Agent</Text>
              )}
            </View>
            {!WITHOUT_ACCOUNT.includes(route) && (
              <HeaderButton label="Account" icon="profile" named onPress={() => onNavigate('account')} />
            )}
          </>
        )}
      </View>
      <View style={[styles.fill, wide && styles.row, { backgroundColor: theme.surface }]}>
        {wide && strip}
        <View style={styles.fill}>{children}</View>
        {!wide && strip}
      </View>
    </View>
  );
}

interface HeaderButtonProps {
  label: string;
  icon: IconName;
  named?: boolean;
  onPress: () => void;
}

/**
 * The label is the accessible name in either case but is drawn only with `named`, so the arrow of
 * "Back" still has a name for a screen reader.
 */
function HeaderButton({ label, icon, named, onPress }: HeaderButtonProps) {
  const { chromeText } = useTheme();
  return (
    <Pressable
      accessibilityRole="button"
      accessibilityLabel={label}
      onPress={onPress}
      style={[styles.headerButton, !named && styles.sign]}
    >
      <Icon name={icon} size={24} color={chromeText} />
      {named && <Text style={[TYPE.label, { color: chromeText }]}>{label}</Text>}
    </Pressable>
  );
}

interface ShellTabProps {
  tab: Tab;
  wide: boolean;
  selected: boolean;
  onPress: (route: AgentRouteKey) => void;
}

/**
 * Reports its own route, so one handler serves the whole strip.
 */
function ShellTab({ tab: { route, label, icon }, wide, selected, onPress }: ShellTabProps) {
  const { text, neutralBg } = useTheme();
  return (
    <Pressable
      accessibilityRole="tab"
      accessibilityLabel={label}
      accessibilityState={{ selected }}
      aria-selected={selected}
      onPress={() => onPress(route)}
      style={({ pressed }) => [
        styles.tab,
        wide ? styles.tabRow : styles.tabColumn,
        selected && { borderColor: text, backgroundColor: neutralBg },
        pressed && styles.pressed,
      ]}
    >
      <Icon name={icon} size={24} />
      <FittingText variant="bodySmall" numberOfLines={1} style={selected ? styles.selectedLabel : styles.label}>
        {label}
      </FittingText>
    </Pressable>
  );
}

/**
 * A tab's border is transparent rather than absent, so selecting the tab colours it without
 * shifting its content. The minimum height of 64 belongs to the title, not to the header, so the
 * emptied header shrinks to the top inset.
 */
const styles = StyleSheet.create({
  fill: { flex: 1, minHeight: 0, minWidth: 0 },
  row: { flexDirection: 'row' },
  header: { flexDirection: 'row', alignItems: 'center', gap: TOKENS.space[2], paddingHorizontal: TOKENS.space[4] },
  title: { flex: 1, minHeight: 64, justifyContent: 'center' },
  titleText: { fontSize: 21, lineHeight: 28, fontWeight: '800' },
  headerButton: {
    minWidth: TOKENS.touchTarget,
    minHeight: TOKENS.touchTarget,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    gap: 6,
  },
  // The arrow is narrower than its icon: this puts it in line with the page below.
  sign: { justifyContent: 'flex-start', marginHorizontal: -TOKENS.space[2] },
  side: { width: 168, borderRightWidth: 1, padding: TOKENS.space[2], gap: TOKENS.space[2] },
  bottom: { flexDirection: 'row', borderTopWidth: 1, padding: TOKENS.space[1], gap: TOKENS.space[1] },
  tab: {
    minHeight: 56,
    minWidth: 48,
    alignItems: 'center',
    borderWidth: 1,
    borderColor: 'transparent',
    borderRadius: TOKENS.radius.md,
  },
  tabRow: { flexDirection: 'row', gap: TOKENS.space[2], paddingHorizontal: TOKENS.space[3] },
  tabColumn: { flex: 1, justifyContent: 'center', gap: 2 },
  pressed: { opacity: 0.75 },
  label: { fontWeight: '500' },
  selectedLabel: { fontWeight: '800' },
});

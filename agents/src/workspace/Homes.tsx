/*
 * Builds the two home pages that RouteContent shows: one for an Agent's workspace and one for a
 * Master Agent's. Both are a heading followed by two large rows, and they only report presses
 * through callbacks, so the caller decides which route opens. The row and the heading are private
 * components further down, so changes to HomeAction.tsx or HomeTitle.tsx do not reach these pages.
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
import { BRAND_NAMES } from '@marevo/ui/brandNames';
import { StyleSheet, View } from 'react-native';

/**
 * RouteContent ties `onInvite` to the 'bdp' route and `onCustomers` to 'commerce', so the route
 * keys differ from the words on the rows.
 */
export function AgentHome({ onInvite, onCustomers }: { onInvite: () => void; onCustomers: () => void }) {
  return (
    <>
      <HomeTitle title="What do you want to do?" />
      <HomeAction
        title="Invite & Earn"
        description={`Invite customers, merchants, delivery and ${BRAND_NAMES.pickupPartners}. See your rewards.`}
        icon="gift"
        onPress={onInvite}
      />
      <HomeAction
        title="Buy & Sell for People"
        description="Find or add a customer. See their orders."
        icon="bag"
        onPress={onCustomers}
      />
    </>
  );
}

interface MasterHomeProps {
  businessName: string;
  onAgents: () => void;
  onCoverage: () => void;
}

/**
 * Uses the business name as the heading, where the Agent's page asks a fixed question.
 * RouteContent leads the two rows to 'agents' and 'coverage'.
 */
export function MasterHome({ businessName, onAgents, onCoverage }: MasterHomeProps) {
  return (
    <>
      <HomeTitle title={businessName} />
      <HomeAction
        title="My agents"
        description="Invite new Agents and chat with your team."
        icon="users"
        onPress={onAgents}
      />
      <HomeAction
        title="My areas"
        description="See agent and collection point coverage."
        icon="map"
        onPress={onCoverage}
      />
    </>
  );
}

interface HomeActionProps {
  title: string;
  description: string;
  icon: IconName;
  onPress: () => void;
}

/** A large way into one part of the work. */
function HomeAction({ title, description, icon, onPress }: HomeActionProps) {
  // Read on render so that the border, background, tile and text follow the current theme; the
  // style function then adds the dimming only while the row is pressed.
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
 * Takes its size from `heading`, because `title` in the shared styles belongs to the smaller text
 * inside a row.
 */
function HomeTitle({ title }: { title: string }) {
  return (
    <Text accessibilityRole="header" style={[styles.heading, { color: useTheme().text }]}>
      {title}
    </Text>
  );
}

/**
 * One sheet serves both private components. A row is at least 88 high and grows with its text,
 * around a 48 by 48 tile that keeps its size.
 */
const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: TOKENS.space[3],
    minHeight: 88,
    padding: TOKENS.space[3],
    borderWidth: 1,
    borderRadius: TOKENS.radius.xl,
  },
  pressed: { opacity: 0.75 },
  tile: { width: 48, height: 48, alignItems: 'center', justifyContent: 'center', borderRadius: TOKENS.radius.lg },
  body: { flex: 1, minWidth: 0, gap: 2 },
  title: { fontSize: 20, lineHeight: 28, fontWeight: '800' },
  heading: { fontSize: 25, lineHeight: 32, fontWeight: '800' },
});

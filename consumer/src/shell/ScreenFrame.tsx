import { ASSISTANT_FAB_CLEARANCE, EmptyState, HeaderAction, ScreenContainer, TOKENS } from '@marevo/ui';
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { useConsumerEditing } from '../navigation/ConsumerEditingContext';
import type { ConsumerNavigation } from '../navigation/ConsumerScreen';
import { backOr, hasShellBack } from '../navigation/params/shellBack';
import { type ConsumerRoute, FULL_BLEED_ROUTES } from '../navigation/routes';
import { isRouteOpen } from '../session/isRouteOpen';
import { CONSUMER_SCREENS } from './consumerScreens';
import { floatingControlsFor } from './layout/floatingControls';
import { useConsumerSplitChat } from './layout/useConsumerSplitChat';
import { recoveryDestination, recoveryLabel } from './recovery';

interface ScreenFrameProps {
  route: { name: ConsumerRoute; params?: unknown };
  navigation: Pick<ConsumerNavigation, 'navigate' | 'replace' | 'canGoBack' | 'goBack'>;
  /** An agent is shopping for the customer. */
  assisted: boolean;
  /** The screen. It is drawn only if it may open, so nothing of a closed one is loaded or sent. */
  children: ReactNode;
}

/** Holds one screen of the stack, or says why it can't open and what to do instead. */
export function ScreenFrame({ route: { name, params }, navigation, assisted, children }: ScreenFrameProps) {
  const hasAssistant = floatingControlsFor(name, useConsumerSplitChat(), useConsumerEditing()).assistant;
  const goHome = () => navigation.navigate('Home');

  if (!isRouteOpen(name, assisted)) {
    return (
      <ScreenContainer onHome={goHome}>
        <EmptyState
          icon="help"
          title="Not available in assisted shopping yet"
          description="You can go back and continue shopping for this customer."
          action={{ label: 'Back to shopping', onPress: goHome }}
        />
      </ScreenContainer>
    );
  }

  const clearance = hasAssistant && !assisted ? ASSISTANT_FAB_CLEARANCE : 0;
  const bottomInset = Math.max(0, clearance - TOKENS.space[5]);
  const destination = recoveryDestination(name);
  const recover = () => navigation.replace(destination);

  if (!validScreenParams(name, params)) {
    return (
      <ScreenContainer bottomInset={bottomInset} onHome={goHome}>
        <EmptyState
          testID="invalid-route"
          icon="help"
          title="We couldn't open this page"
          description="This link is incomplete. You can continue here."
          action={{ label: `Open ${recoveryLabel(destination)}`, onPress: recover }}
        />
      </ScreenContainer>
    );
  }

  const back = hasShellBack(name) && (
    <View style={styles.header}>
      <HeaderAction
        icon="arrow-left"
        label="Back"
        testID="screen-back"
        onChrome={false}
        onPress={() => backOr(navigation, recover)}
      />
    </View>
  );
  const isFullBleed = FULL_BLEED_ROUTES.has(name);
  return (
    <ScreenContainer
      mode={isFullBleed ? 'fixed' : 'scroll'}
      padded={!isFullBleed}
      bottomInset={isFullBleed ? 0 : bottomInset}
      header={back}
      onHome={goHome}
    >
      {children}
    </ScreenContainer>
  );
}

/** Whether a screen can open with these parameters. */
const validScreenParams = (route: ConsumerRoute, params: unknown): boolean =>
  CONSUMER_SCREENS[route].accepts?.(params) ?? true;

// The arrow stands in line with the content below it, and the title as far below as under a page's own way back.
const styles = StyleSheet.create({
  header: {
    alignItems: 'flex-start',
    marginTop: -TOKENS.space[3],
    marginLeft: -10,
    marginBottom: TOKENS.space[1],
  },
});

import { StackActions } from '@react-navigation/native';
import { StyleSheet, View } from 'react-native';
import { ConsumerAssistantFab } from '../../navigation/ConsumerAssistantFab';
import type { ConsumerContainer } from '../../navigation/ConsumerScreen';
import { assistantTargetFor } from '../../verticals/assistantTargetFor';
import { floatingControlsFor, showAssistantFab } from './floatingControls';
import { useConsumerSplitChat } from './useConsumerSplitChat';

interface Place {
  activeRoute: string | undefined;
  isKeyboardUp: boolean;
  /** Opens the assistant of the business in front. */
  openForBusiness?: () => void;
}

/** Whose assistant has a button over the screen in front, for a customer who uses the shop alone. */
export function useFloatingAssistant({ activeRoute, isKeyboardUp, openForBusiness }: Place) {
  const { assistant } = floatingControlsFor(activeRoute, useConsumerSplitChat(), isKeyboardUp);
  if (activeRoute === 'BusinessWorkspace' && openForBusiness && !isKeyboardUp) return 'business';
  // The results of browsing place a button of their own.
  return assistant && activeRoute !== 'BrowseResults' ? 'shop' : undefined;
}

interface FloatingAssistantProps extends Omit<Place, 'isKeyboardUp'> {
  of: NonNullable<ReturnType<typeof useFloatingAssistant>>;
  navigation: ConsumerContainer;
  /** Room for what floats at the bottom already. */
  raisedBy: number;
}

/** The assistant button over the screen in front. */
export function FloatingAssistant({ of, activeRoute, navigation, openForBusiness, raisedBy }: FloatingAssistantProps) {
  if (of === 'business') {
    return <ConsumerAssistantFab testID="business-assistant-fab" onPress={() => openForBusiness?.()} />;
  }
  return (
    <View style={[styles.layer, { bottom: raisedBy }]}>
      <ConsumerAssistantFab routeKey={activeRoute} onPress={() => openAssistantFrom(navigation, activeRoute)} />
    </View>
  );
}

/** Opens the assistant above the screen in front. */
function openAssistantFrom(navigation: ConsumerContainer, activeRoute: string | undefined): void {
  const { name, params } = navigation.getCurrentRoute() ?? { name: activeRoute, params: undefined };
  if (!showAssistantFab(name)) return;
  const target = assistantTargetFor(name, params);
  navigation.dispatch(StackActions.push(target.route, target.params));
}

const styles = StyleSheet.create({
  layer: { position: 'absolute', top: 0, left: 0, right: 0, pointerEvents: 'box-none' },
});

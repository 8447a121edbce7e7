/*
 * Puts the lifecycle, plan and memory of one mission on a screen, all by the mission id from the
 * route, and decides where the customer goes after continuing or deleting.
 */
import { Screen } from '@marevo/ui';
import type { ConsumerScreenProps } from '../../navigation/ConsumerScreen';
import { useIsInFront } from '../../navigation/useIsInFront';
import { MissionLifecycleFor } from './MissionLifecycle';
import { MissionSection } from './MissionSection';
import { PlanSection } from './PlanSection';
import { useContinueShopping } from './useContinueShopping';

/** One mission: how far it has come, its plan, and what it remembers. */
export function MissionDetail({ route, navigation }: ConsumerScreenProps<'MissionDetail'>) {
  const { missionId } = route.params;
  // A function to be asked when a request ends, not a value from the time of the press: a customer
  // who has moved on meanwhile must not be pulled to another screen.
  const isInFront = useIsInFront();
  const openSaved = () => navigation.navigate('Saved');
  const { isContinuing, continueShopping } = useContinueShopping(missionId, () => {
    if (isInFront()) navigation.navigate('Assistant', { latest: true });
  });
  return (
    <Screen title="Mission" back={{ label: 'Saved', onPress: openSaved }} width="reading">
      <MissionLifecycleFor missionId={missionId} />
      <PlanSection missionId={missionId} />
      <MissionSection
        missionId={missionId}
        onContinue={continueShopping}
        isContinuing={isContinuing}
        onDeleted={() => isInFront() && openSaved()}
      />
    </Screen>
  );
}

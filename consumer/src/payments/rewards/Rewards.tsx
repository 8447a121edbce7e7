/*
 * Reads the customer's points and hands them to the view once they have arrived; until then the
 * title falls back to a general word.
 */
import { QueryState, Screen } from '@marevo/ui';
import { useQuery } from '@tanstack/react-query';
import { getRewards } from '../../api/calls/rewards';
import type { ConsumerScreenProps } from '../../navigation/ConsumerScreen';
import { RewardsView } from './RewardsView';

async function readRewards() {
  const rewards = await getRewards();
  // The view takes the length of this list and maps over it, so an answer without one is turned
  // into a failed read here.
  if (Array.isArray(rewards?.activity)) return rewards;
  throw new Error('Could not load your points. Try again.');
}

/** The customer's reward points. They are spent at checkout. */
export function Rewards({ navigation }: ConsumerScreenProps<'Rewards'>) {
  // Without retries, a failed read is reported after the first attempt.
  const rewards = useQuery({ queryKey: ['rewards'], queryFn: readRewards, retry: false });
  return (
    <Screen
      width="reading"
      title={rewards.data?.points_name || 'Rewards'}
      subtitle="Points from your orders, used for money off at checkout"
      back={{ label: 'More', onPress: () => navigation.navigate('More') }}
    >
      <QueryState query={rewards} skeleton="tiles" skeletonRows={2}>
        {(summary) => <RewardsView rewards={summary} />}
      </QueryState>
    </Screen>
  );
}

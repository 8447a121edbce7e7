/*
 * Puts together the screen of things kept for later: missions, reminders, saved items and
 * second-hand listings. Just the list of missions is read here. Each mission card then reads its
 * own mission by id, and the other sections fetch their own data, so one that fails doesn't take
 * the rest down.
 */
import { Card, EmptyState, failureOf, LoadError, Screen, Section } from '@marevo/ui';
import { useQuery } from '@tanstack/react-query';
import { isAssistedCommerce } from '../../../api/clientSession';
import type { ConsumerScreenProps } from '../../../navigation/ConsumerScreen';
import { useWhileShown } from '../../../navigation/useWhileShown';
import { useCustomerScope } from '../../../session/ConsumerAuthContext';
import { MissionSection } from '../MissionSection';
import { missionsQuery } from '../missionQueries';
import { RemindersSection } from './RemindersSection';
import { SavedItemList } from './SavedItemList';
import { UsedSavedSection } from './UsedSavedSection';

/** What the customer is shopping for, and what they keep for later. */
export function Saved({ navigation }: ConsumerScreenProps<'Saved'>) {
  // The section for missions is left out while loading and when there are none. After a failed
  // later read, the error stands above the missions read earlier.
  const missions = useQuery({ ...missionsQuery, enabled: useWhileShown() });
  // The second-hand listings are stored under this scope, so they can't be shown without one. They
  // are also left out in assisted commerce.
  const scope = useCustomerScope();
  return (
    <Screen
      title="Saved"
      subtitle="What you are shopping for, and things you kept for later"
      back={{ label: 'More', onPress: () => navigation.navigate('More') }}
      width="reading"
    >
      {(missions.isError || Boolean(missions.data?.length)) && (
        <Section title="Shopping missions">
          {missions.isError && <LoadError compact {...failureOf(missions)} />}
          {missions.data?.map(({ mission_id: missionId }) => (
            <MissionSection
              key={missionId}
              missionId={missionId}
              compact
              onOpen={() => navigation.navigate('MissionDetail', { missionId })}
            />
          ))}
        </Section>
      )}
      <RemindersSection />
      <Section title="Saved items">
        <SavedItemList empty={<NothingSaved />} />
      </Section>
      {scope && !isAssistedCommerce() && (
        <UsedSavedSection scope={scope} onOpen={(listingId) => navigation.navigate('UsedListing', { listingId })} />
      )}
    </Screen>
  );
}

/**
 * Handed to the list as its `empty` part, so it appears once the saved items have been read and
 * there are none, not while they load.
 */
const NothingSaved = () => (
  <Card>
    <EmptyState
      compact
      icon="saved"
      title="Nothing saved yet."
      description="Tap Save on anything you want to come back to."
    />
  </Card>
);

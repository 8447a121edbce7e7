/*
 * Puts together the workspace of a professional: the registration button, one section per profile,
 * and the enquiries in both directions. It reads the user's profiles and passes each one down with
 * a shared form for new team members. The writes below it watch the same query without fetching on
 * their own, so the data read here is what they compare against.
 */
import { Button, EmptyState, failureOf, LoadError, QueryState, Screen } from '@marevo/ui';
import { useQuery } from '@tanstack/react-query';
import type { ConsumerScreenProps } from '../../navigation/ConsumerScreen';
import { useWhileShown } from '../../navigation/useWhileShown';
import { useCustomerForm } from '../../shared/useCustomerForm';
import { heldIn } from '../heldIn';
import { ownProfilesQuery } from '../professionalQueries';
import { AskedServices, ReceivedEnquiries } from './EnquiryLists';
import { OwnProfile } from './OwnProfile';

/** Everything of a customer who is a professional, too: profiles, enquiries, and what the customer asked others. */
export function ProfessionalWorkspace({ navigation }: ConsumerScreenProps<'ProfessionalWorkspace'>) {
  const own = useQuery({ ...ownProfilesQuery, enabled: useWhileShown() });
  const { data, isError } = own;
  /** The teams of all profiles share one form for a new member. */
  const member = useCustomerForm('team member', { email: '' });
  // Covers the first load and a first load that failed; QueryState shows either. The hooks stand
  // above this return because they must run in the same order on every render.
  if (!data) {
    return (
      <Screen title="Professional workspace" width="reading">
        <QueryState query={own}>{() => null}</QueryState>
      </Screen>
    );
  }
  const { profiles } = data;
  const hasProfiles = profiles.length > 0;
  // True when the user owns a rejected profile and heldIn finds none for its vertical. A rejected
  // PROPERTY profile beside an approved MOTORS one still gives "Register again"; beside an
  // approved PROPERTY one it gives "Register in another field".
  const wasRefused = profiles.some(
    ({ role, state, vertical }) => role === 'OWNER' && state === 'REJECTED' && !heldIn(profiles, vertical),
  );
  // Data from an earlier read can stand beside an error, so a failed refresh adds a note above the
  // profiles and does not replace them. Without profiles ReceivedEnquiries is not mounted, and its
  // request is not made.
  return (
    <Screen
      title="Professional workspace"
      subtitle="Marevo Motors and Marevo Property professionals"
      width="reading"
      testID="professional-workspace"
    >
      {isError && <LoadError compact {...failureOf(own)} />}
      {!hasProfiles && (
        <EmptyState
          icon="badge-check"
          title="Become a Professional"
          description="Mechanics, inspectors, valuers, transporters, surveyors, lawyers, architects, contractors and more: register with your Marevo account. No separate app or business account is needed."
        />
      )}
      <Button
        variant={hasProfiles ? 'secondary' : 'primary'}
        block={!hasProfiles}
        onPress={() => navigation.navigate('BecomeProfessional')}
      >
        {wasRefused ? 'Register again' : hasProfiles ? 'Register in another field' : 'Become a Professional'}
      </Button>
      {profiles.map((profile) => (
        <OwnProfile key={profile.partner_id} profile={profile} member={member} />
      ))}
      {hasProfiles && <ReceivedEnquiries />}
      <AskedServices />
    </Screen>
  );
}

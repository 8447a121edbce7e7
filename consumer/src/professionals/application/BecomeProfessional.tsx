/*
 * Decides which part of the registration to show. It waits for the user's own profiles, then
 * offers the start of an application, or the editing of the profiles whose ids came with the route
 * or from `StartApplication`. If none of those can be edited, it says why.
 */
import { failureOf, InlineAlert, LoadError, QueryState } from '@marevo/ui';
import { useQuery } from '@tanstack/react-query';
import { useState } from 'react';
import type { ConsumerScreenProps } from '../../navigation/ConsumerScreen';
import { ownProfilesQuery } from '../professionalQueries';
import { EditApplication } from './EditApplication';
import { StartApplication } from './StartApplication';
import { StepFrame } from './StepFrame';

/** A customer registers as a professional, or goes on with a profile. */
export function BecomeProfessional({ route: { params } }: ConsumerScreenProps<'BecomeProfessional'>) {
  const { partnerId, vertical } = params ?? {};
  const own = useQuery(ownProfilesQuery);
  const [started, setStarted] = useState<string[]>();
  const ids = partnerId ? [partnerId] : started;
  // Tests the data and not the query's error, so a later refetch that fails does not take a
  // half-filled form off the screen.
  if (!own.data) {
    return (
      <StepFrame step={1}>
        <QueryState query={own}>{() => null}</QueryState>
      </StepFrame>
    );
  }
  const { profiles } = own.data;
  if (!ids) {
    // Any other `vertical` is ignored, and the user starts with nothing chosen.
    const chosen = vertical === 'MOTORS' || vertical === 'PROPERTY' ? [vertical] : [];
    return <StartApplication chosen={chosen} profiles={profiles} onStarted={setStarted} />;
  }
  // Profiles on which the user's role is 'PROFESSIONAL' are left out. With a `partnerId` from the
  // route, an empty result is then explained as a matter of ownership, otherwise as a failed load.
  const edited = profiles.filter(({ partner_id, role }) => ids.includes(partner_id) && role !== 'PROFESSIONAL');
  const [first, ...others] = edited;
  if (first) return <EditApplication ids={ids} profiles={[first, ...others]} isResumed={!!partnerId} />;
  return (
    <StepFrame step={partnerId ? 1 : 4}>
      {partnerId ? (
        <InlineAlert tone="warning">Only the owner of this profile can change it.</InlineAlert>
      ) : (
        <LoadError {...failureOf(own, false)} />
      )}
    </StepFrame>
  );
}

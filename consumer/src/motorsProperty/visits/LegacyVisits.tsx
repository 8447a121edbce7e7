/*
 * Lists the viewer's property visits, with active ones in view and the others behind a button. A
 * single `useVisits` call feeds the cards, the outcome message and the refresh button, so they
 * share one query and one piece of work in progress. `visitTo` marks the card of the visit that
 * was just asked for.
 */
import { Button, EmptyState, failureOf, InlineAlert, LoadError, LoadingSkeleton, Section } from '@marevo/ui';
import { useState } from 'react';
import type { AssetAppointment } from '../../records/assets/AssetAppointment';
import { useVisits } from './useVisits';
import { VisitCard } from './VisitCard';
import { VisitOutcome } from './VisitOutcome';
import { isAskedFor } from './visitRules';

/**
 * A state that isn't named here counts as past, so a new active state must be added or its visits
 * hide behind "Past visits".
 */
const ACTIVE_VISIT_STATES = ['REQUESTED', 'RESCHEDULE_PROPOSED', 'CONFIRMED', 'ATTENDED'];

/** The viewer's visits to property. */
export function LegacyVisits({ visitTo }: { visitTo?: string }) {
  const [isPastShown, setPastShown] = useState(false);
  const visits = useVisits('PROPERTY');
  const { query, work } = visits;
  const { data, online, isSuccess, isError, isFetching } = query;
  // Empty until the visits have loaded, which is why "No active visits" also waits for
  // `isSuccess`.
  const all = data?.appointments ?? [];
  const isActive = ({ state }: AssetAppointment) => ACTIVE_VISIT_STATES.includes(state);
  // Only the first match is marked. The cards compare by identity, so a second visit to a listing
  // of the same title isn't marked too.
  const askedFor = all.find(isAskedFor(visitTo));
  // Used for both lists. Each card gets the same `visits`, not a state of its own.
  const cards = (shown: AssetAppointment[]) =>
    shown.map((visit) => (
      <VisitCard key={visit.appointment_id} visit={visit} visits={visits} isAskedFor={visit === askedFor} />
    ));

  return (
    <Section title="Property visits">
      {query.isPending && online && <LoadingSkeleton shape="cards" rows={2} label="Loading visits" />}
      {isError && <LoadError compact {...failureOf(query)} />}
      <VisitOutcome visits={visits} listed={isPastShown ? all : all.filter(isActive)} />
      <Button
        block
        variant="secondary"
        disabled={!online || isFetching || work.busy}
        onPress={() => void query.refetch()}
      >
        Refresh visits
      </Button>
      {cards(all.filter(isActive))}
      {isSuccess && !all.some(isActive) && <EmptyState icon="calendar" title="No active visits" />}
      <Button block variant="secondary" expanded={isPastShown} onPress={() => setPastShown(!isPastShown)}>
        {isPastShown ? 'Hide past visits' : 'Past visits'}
      </Button>
      {isPastShown && cards(all.filter((visit) => !isActive(visit)))}
      {(!online || isError) && <InlineAlert tone="warning">Connect and refresh before changing a visit.</InlineAlert>}
    </Section>
  );
}

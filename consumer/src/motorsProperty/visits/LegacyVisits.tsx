import {
  AnswerAlert,
  Button,
  EmptyState,
  failureOf,
  InlineAlert,
  LoadError,
  LoadingSkeleton,
  Section,
} from '@marevo/ui';
import { useState } from 'react';
import type { AssetAppointment } from '../../records/assets/AssetAppointment';
import { AskedVisit } from './AskedVisit';
import { PropertyVisit } from './PropertyVisit';
import { isChosen, useVisits, type VisitChoice } from './useVisits';
import { isAskedFor, visitActions } from './visitRules';

const ACTIVE_VISIT_STATES = ['REQUESTED', 'RESCHEDULE_PROPOSED', 'CONFIRMED', 'ATTENDED'];

/** The viewer's visits to property. */
export function LegacyVisits({ visitTo }: { visitTo?: string }) {
  const [choice, setChoice] = useState<VisitChoice>();
  const [isPastShown, setPastShown] = useState(false);
  const { visits, work, canAct, move } = useVisits('PROPERTY', { isPaused: false });
  const { data, online, isSuccess, isError, isFetching } = visits;
  const all = data?.appointments ?? [];
  const isActive = ({ state }: AssetAppointment) => ACTIVE_VISIT_STATES.includes(state);
  const failure = work.failureOf();
  const askedFor = all.find(isAskedFor(visitTo));

  const save = (visit: AssetAppointment, to: VisitChoice['move'], startsAt?: string) => {
    if (!canAct || !visitActions(visit).includes(to)) return;
    void move(visit, {
      to,
      startsAt,
      close: () => setChoice((now) => (now && isChosen(now, visit) ? undefined : now)),
    });
  };
  const cards = (shown: AssetAppointment[]) =>
    shown.map((visit) => (
      <AskedVisit key={visit.appointment_id} isAskedFor={visit === askedFor}>
        <PropertyVisit
          visit={visit}
          choice={choice}
          onChoose={(next) => {
            work.forgetOutcome();
            setChoice(next);
          }}
          onSave={(to, startsAt) => save(visit, to, startsAt)}
          canAct={canAct}
          busy={work.busy}
        />
      </AskedVisit>
    ));

  return (
    <Section title="Property visits">
      {visits.isPending && online && <LoadingSkeleton shape="cards" rows={2} label="Loading visits" />}
      {isError && <LoadError compact {...failureOf(visits)} />}
      {failure && <AnswerAlert tone="alert">{failure}</AnswerAlert>}
      {work.isDone() && <AnswerAlert tone="success">Visit updated.</AnswerAlert>}
      <Button
        block
        variant="secondary"
        disabled={!online || isFetching || work.busy}
        onPress={() => void visits.refetch()}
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

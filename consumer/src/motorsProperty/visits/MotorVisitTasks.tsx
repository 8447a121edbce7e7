import {
  AnswerAlert,
  Button,
  EmptyState,
  failureOf,
  InlineAlert,
  LoadError,
  LoadingSkeleton,
  Row,
  Stack,
} from '@marevo/ui';
import { useState } from 'react';
import type { AssetAppointment } from '../../records/assets/AssetAppointment';
import { isChosen, useVisits, type VisitChoice } from './useVisits';
import { VisitTask } from './VisitTask';
import { motorVisitActions, motorVisitGroup } from './visitRules';
import { MOTOR_VISIT_GROUPS, type MotorVisitGroup } from './visitWords';

const NOTHING: Record<MotorVisitGroup, string> = {
  NEEDS_ME: 'No visits need your action',
  UPCOMING: 'No visits coming up',
  PAST: 'No past visits',
};

/** The viewer's visits to vehicles, by what they ask of the viewer. */
export function MotorVisitTasks() {
  const [picked, setPicked] = useState<MotorVisitGroup>();
  const [choice, setChoice] = useState<VisitChoice>();
  const { visits, work, canAct, move } = useVisits('MOTORS', { isPaused: choice !== undefined });
  const { data, online, isSuccess, isError, isFetching } = visits;
  const isKnown = online && isSuccess;

  const all = data?.appointments ?? [];
  // Without a fresh list, only the visit stays that the user is deciding on.
  const seen = isKnown ? all : all.filter((visit) => isChosen(choice, visit));
  const groupOf = (visit: AssetAppointment) => motorVisitGroup(visit);
  const group = picked ?? (seen.some((visit) => groupOf(visit) === 'NEEDS_ME') ? 'NEEDS_ME' : 'UPCOMING');
  const listed = seen.filter((visit) => groupOf(visit) === group);
  const failure = work.failureOf();

  const choose = (next?: VisitChoice) => {
    setChoice(next);
    work.forgetOutcome();
  };
  const save = async (visit: AssetAppointment, { move: to }: VisitChoice, startsAt?: string) => {
    if (!canAct || !motorVisitActions(visit).includes(to)) return;
    await move(visit, { to, startsAt });
    setChoice(undefined);
  };

  return (
    <Stack gap={4}>
      <Row wrap gap={2}>
        {MOTOR_VISIT_GROUPS.map(([one, label]) => (
          <Button
            key={one}
            variant={one === group ? 'primary' : 'secondary'}
            selected={one === group}
            disabled={work.busy}
            onPress={() => {
              setPicked(one);
              choose();
            }}
          >
            {isKnown ? `${label} (${seen.filter((visit) => groupOf(visit) === one).length})` : label}
          </Button>
        ))}
      </Row>
      {!online && <InlineAlert tone="warning">Connect to check your visits.</InlineAlert>}
      {failure && <AnswerAlert tone="alert">{failure}</AnswerAlert>}
      {work.isDone() && <AnswerAlert tone="success">Visit updated.</AnswerAlert>}
      {isError && <LoadError {...failureOf(visits, false)} />}
      {visits.isPending && online && <LoadingSkeleton shape="cards" rows={2} label="Loading visits" />}
      {isKnown && listed.length === 0 && <EmptyState icon="calendar" title={NOTHING[group]} />}
      {listed.map((visit) => (
        <VisitTask
          key={visit.appointment_id}
          visit={visit}
          choice={choice}
          onChoose={choose}
          onSave={(asked, startsAt) => void save(visit, asked, startsAt)}
          canAct={canAct}
          busy={work.busy}
        />
      ))}
      {choice && !work.busy && !listed.some((visit) => isChosen(choice, visit)) && (
        <Button variant="secondary" onPress={() => choose()}>
          Visit changed — close choice
        </Button>
      )}
      <Button
        variant="secondary"
        disabled={!online || work.busy || isFetching}
        onPress={() => {
          choose();
          void visits.refetch();
        }}
      >
        Check for new visits
      </Button>
    </Stack>
  );
}

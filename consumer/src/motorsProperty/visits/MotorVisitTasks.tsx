/*
 * Sorts the viewer's vehicle visits into groups and shows one group at a time, with a count on
 * each group's button. `motorVisitGroup` decides where a visit stands, and the counts, the opening
 * group and the list all use it, so they agree. The cards share the choice held by `useVisits`;
 * changing the group or checking for new visits closes that choice first.
 */
import { Button, EmptyState, failureOf, InlineAlert, LoadError, LoadingSkeleton, Row, Stack } from '@marevo/ui';
import { useState } from 'react';
import type { AssetAppointment } from '../../records/assets/AssetAppointment';
import { isAbout, useVisits } from './useVisits';
import { VisitCard } from './VisitCard';
import { VisitOutcome } from './VisitOutcome';
import { isAskedFor, motorVisitGroup } from './visitRules';
import { MOTOR_VISIT_GROUPS, type MotorVisitGroup } from './visitWords';

/**
 * The record type demands a text for every group, so a new group doesn't compile without one.
 */
const NOTHING: Record<MotorVisitGroup, string> = {
  NEEDS_ME: 'No visits need your action',
  UPCOMING: 'No visits coming up',
  PAST: 'No past visits',
};

/** The viewer's visits to vehicles, by what they ask of the viewer. */
export function MotorVisitTasks({ visitTo }: { visitTo?: string }) {
  // Undefined until the viewer taps a group. Until then the group follows the loaded data and may
  // change with it.
  const [picked, setPicked] = useState<MotorVisitGroup>();
  const visits = useVisits('MOTORS');
  const { query, work, choice, choose } = visits;
  const { data, online, isError, isFetching } = query;

  const all = data?.appointments ?? [];
  const groupOf = (visit: AssetAppointment) => motorVisitGroup(visit);
  // The same object is compared by identity below, so at most one card is marked as asked for.
  const askedFor = all.find(isAskedFor(visitTo));
  // A buyer who has just asked for a visit sees the group in which it stands, even once it is agreed.
  const first = visitTo ? askedFor : all.find((visit) => groupOf(visit) === 'NEEDS_ME');
  // A tapped group wins. Otherwise, with two visits coming up and one that needs the viewer, it
  // opens on NEEDS_ME; with none that does, on UPCOMING. If `visitTo` matches no visit, it is
  // UPCOMING as well, even when others need an action.
  const group = picked ?? (first ? groupOf(first) : 'UPCOMING');
  const listed = all.filter((visit) => groupOf(visit) === group);

  // A choice can outlive its card, for example when a reload moves the visit to another group. No
  // card in the list then shows it, so a separate button closes it.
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
              // Closes an open choice, whose card may not be in the group that is shown next.
              choose();
            }}
          >
            {data ? `${label} (${all.filter((visit) => groupOf(visit) === one).length})` : label}
          </Button>
        ))}
      </Row>
      <VisitOutcome visits={visits} listed={listed} />
      {isError && <LoadError {...failureOf(query, listed.length > 0)} />}
      {query.isPending && online && <LoadingSkeleton shape="cards" rows={2} label="Loading visits" />}
      {data && listed.length === 0 && !isError && <EmptyState icon="calendar" title={NOTHING[group]} />}
      {listed.map((visit) => (
        <VisitCard key={visit.appointment_id} visit={visit} visits={visits} isAskedFor={visit === askedFor} />
      ))}
      {choice && !work.busy && !listed.some((visit) => isAbout(visit, choice)) && (
        <Button variant="secondary" onPress={() => choose()}>
          Visit changed — close choice
        </Button>
      )}
      <Button
        variant="secondary"
        disabled={!online || work.busy || isFetching}
        onPress={() => {
          // The choice goes before the reload, since it was made on a visit that may come back
          // changed.
          choose();
          void query.refetch();
        }}
      >
        Check for new visits
      </Button>
      {!online && <InlineAlert tone="warning">Connect to check your visits.</InlineAlert>}
    </Stack>
  );
}

/*
 * Shows one visit with the moves its viewer may make, and asks for a confirmation or a new time
 * before a move is sent. The open question is not kept here: a press calls `choose`, `visits`
 * stores the choice, and the card whose id and version match it shows the question. Confirming
 * calls `save`, and the outcome comes back through `work` and a fresh `visit`. Words, picker and
 * the place of the buttons depend on `kind`.
 */
import { AnswerAlert, Button, Card, Icon, IntoView, Row, Stack, ThemedText, useBackCloses, useTheme } from '@marevo/ui';
import { useIsFocused } from '@react-navigation/native';
import type { AssetAppointment } from '../../records/assets/AssetAppointment';
import { ClosingButton } from '../../shared/ClosingButton';
import { NoLongerForSale } from '../NoLongerForSale';
import { isAbout, type Visits, visitWrite } from './useVisits';
import { VisitNotes } from './VisitNotes';
import { isAgreed, isPlanned } from './visitRules';

interface VisitCardProps {
  visit: AssetAppointment;
  visits: Visits;
  /** Whether the buyer has just asked for this visit: it then comes into view. */
  isAskedFor: boolean;
}

/** A visit, and what the viewer can do about it. */
export function VisitCard({ visit, visits, isAskedFor }: VisitCardProps) {
  const { textMuted } = useTheme();
  const { kind, choice, choose, save, canAct, work } = visits;
  const { appointment_id: id, version, listing } = visit;
  // The version counts too: if a question was opened on version 1 and a read brings version 2,
  // this becomes undefined and the question goes, so nobody answers for a state they haven't seen.
  const asked = isAbout(visit, choice) ? choice?.move : undefined;
  // Looked up by id alone, as "visit v2", so the failure stays on the card when a read brings a
  // new version. The next `choose` clears it.
  const failure = work.failureOf(visitWrite(visit));
  // Without an argument, `choose` drops the choice and also forgets the last outcome, so going
  // back removes a failure text as well.
  const close = () => choose();
  // The phone's way back closes the choice of another time: for property, no button does.
  useBackCloses(useIsFocused() && asked === 'RESCHEDULE_PROPOSED' && !work.busy && close);
  const time = <ThemedText>{kind.time(visit.starts_at)}</ThemedText>;
  // Missing parts are dropped before joining: a town without a district stands without a comma,
  // and neither gives '', which hides the line.
  const town = [listing.town, listing.district].filter(Boolean).join(', ');

  // For property the buttons stay beside the question, so the user can switch from one move
  // straight to another; `key={asked}` then mounts a new `IntoView` for the new question. For
  // vehicles an open question replaces the buttons here and disables those of other visits.
  const card = (
    <Card>
      <Stack gap={3}>
        <Stack gap={1}>
          <ThemedText variant="subheading" accessibilityRole="header">
            {listing.title}
          </ThemedText>
          <ThemedText tone="muted">
            {`${kind.kindOf(visit.kind)} · ${visit.role === 'SELLER' ? 'Buyer request' : 'Your request'}`}
          </ThemedText>
          {kind.hasTown ? (
            <Row gap={2}>
              <Icon name="calendar" size={18} color={textMuted} />
              {time}
            </Row>
          ) : (
            time
          )}
          {kind.hasTown && town !== '' && <ThemedText tone="muted">{town}</ThemedText>}
        </Stack>
        <ThemedText variant="label">{kind.status(visit)}</ThemedText>
        {isPlanned(visit) && (
          <NoLongerForSale listing={listing} role={visit.role} isAgreed={visit.state === 'CONFIRMED'} />
        )}
        <VisitNotes visit={visit} />
        {!(asked && kind.asksAlone) && (
          <Row gap={2} evenButtons>
            {kind.actions(visit).map((move, place) => (
              <Button
                key={move}
                variant={kind.isMain(move, place) ? 'primary' : 'secondary'}
                disabled={!canAct || (kind.asksAlone && choice !== undefined)}
                about={`${listing.title}, ${kind.time(visit.starts_at)}`}
                onPress={() => choose({ id, version, move })}
              >
                {kind.label[move]}
              </Button>
            ))}
          </Row>
        )}
        {asked && (
          <IntoView key={asked}>
            {asked === 'RESCHEDULE_PROPOSED' ? (
              <Stack gap={3}>
                {isAgreed(visit) && (
                  <ThemedText>
                    {`If you send a new time, the visit on ${kind.time(visit.starts_at)} is cancelled.`}
                  </ThemedText>
                )}
                <kind.Picker
                  label="Send new time"
                  movedFrom={visit.starts_at}
                  disabled={!canAct}
                  onChoose={(startsAt) => void save(visit, asked, startsAt)}
                  onBack={close}
                />
              </Stack>
            ) : (
              <Stack gap={2}>
                <ThemedText variant="subheading">{`${kind.label[asked]}?`}</ThemedText>
                <Row gap={2} evenButtons>
                  <Button disabled={!canAct} loading={work.busy} onPress={() => void save(visit, asked)}>
                    {kind.yes(kind.label[asked])}
                  </Button>
                  <ClosingButton disabled={work.busy} onPress={close}>
                    Go back
                  </ClosingButton>
                </Row>
              </Stack>
            )}
          </IntoView>
        )}
        {failure && <AnswerAlert tone="alert">{failure}</AnswerAlert>}
      </Stack>
    </Card>
  );
  return isAskedFor ? <IntoView>{card}</IntoView> : card;
}

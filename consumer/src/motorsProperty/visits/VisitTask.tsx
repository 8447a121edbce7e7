/*
 * Shows one visit to a vehicle and, once a move is chosen, a question or a time picker in place of
 * its buttons. It keeps no state of its own: presses go up through `onChoose` and `onSave`, and
 * the question opens or closes when `choice` comes back down. A move is thus sent only after two
 * steps, choosing and confirming.
 */
import { Button, Card, Icon, IntoView, Row, Stack, ThemedText, useTheme } from '@marevo/ui';
import type { AssetAppointment } from '../../records/assets/AssetAppointment';
import { ClosingButton } from '../../shared/ClosingButton';
import { SimpleMotorVisitPicker } from './SimpleMotorVisitPicker';
import { isChosen, type VisitChoice } from './useVisits';
import { VisitNotes } from './VisitNotes';
import { motorVisitActions, motorVisitStatus } from './visitRules';
import { motorVisitTime } from './visitTime';
import { MOTOR_VISIT_LABEL, motorVisitKind } from './visitWords';

interface VisitTaskProps {
  visit: AssetAppointment;
  /** What the user is deciding on, here or at another visit. */
  choice?: VisitChoice;
  /**
   * Called with a choice to open its question, and with nothing to close it.
   */
  onChoose: (choice?: VisitChoice) => void;
  /**
   * `startsAt` comes only from the picker, for "RESCHEDULE_PROPOSED"; the other moves leave it
   * undefined.
   */
  onSave: (choice: VisitChoice, startsAt?: string) => void;
  /**
   * Blocks choosing and sending, but not going back from a question.
   */
  canAct: boolean;
  /**
   * Holds the "Go back" button of a confirmation while an answer is under way.
   */
  busy: boolean;
}

/** A visit to a vehicle, and what the viewer can do about it. */
export function VisitTask({ visit, choice, onChoose, onSave, canAct, busy }: VisitTaskProps) {
  const { textMuted } = useTheme();
  const { appointment_id: id, version, listing } = visit;
  const place = [listing.town, listing.district].filter(Boolean).join(', ');
  // Set only when the choice is about this visit. A choice about another one leaves the buttons
  // here in sight but disabled, so one question is open at a time.
  const asked = choice && isChosen(choice, visit) ? choice : undefined;
  // The first move gets the primary button, so the order from `motorVisitActions` matters: for a
  // seller whose confirmed visit has passed, "Buyer came" leads, ahead of choosing another time or
  // cancelling.
  return (
    <Card>
      <Stack gap={3}>
        <Stack gap={1}>
          <ThemedText variant="subheading" accessibilityRole="header">
            {listing.title}
          </ThemedText>
          <ThemedText tone="muted">
            {`${motorVisitKind(visit.kind)} · ${visit.role === 'SELLER' ? 'Buyer request' : 'Your request'}`}
          </ThemedText>
          <Row gap={2}>
            <Icon name="calendar" size={18} color={textMuted} />
            <ThemedText>{motorVisitTime(visit.starts_at)}</ThemedText>
          </Row>
          {place !== '' && <ThemedText tone="muted">{place}</ThemedText>}
        </Stack>
        <ThemedText variant="label">{motorVisitStatus(visit)}</ThemedText>
        <VisitNotes visit={visit} />
        {!asked && (
          <Row gap={2} evenButtons>
            {motorVisitActions(visit).map((move, place) => (
              <Button
                key={move}
                variant={place === 0 ? 'primary' : 'secondary'}
                disabled={!canAct || choice !== undefined}
                about={`${listing.title}, ${motorVisitTime(visit.starts_at)}`}
                onPress={() => onChoose({ id, version, move })}
              >
                {MOTOR_VISIT_LABEL[move]}
              </Button>
            ))}
          </Row>
        )}
        {asked && (
          <IntoView>
            {asked.move === 'RESCHEDULE_PROPOSED' ? (
              <SimpleMotorVisitPicker
                label="Send new time"
                disabled={!canAct}
                onChoose={(startsAt) => onSave(asked, startsAt)}
                onBack={() => onChoose()}
              />
            ) : (
              <Stack gap={2}>
                <ThemedText variant="subheading">{`${MOTOR_VISIT_LABEL[asked.move]}?`}</ThemedText>
                <Row gap={2} evenButtons>
                  <Button disabled={!canAct} loading={busy} onPress={() => onSave(asked)}>
                    Confirm
                  </Button>
                  <ClosingButton disabled={busy} onPress={() => onChoose()}>
                    Go back
                  </ClosingButton>
                </Row>
              </Stack>
            )}
          </IntoView>
        )}
      </Stack>
    </Card>
  );
}

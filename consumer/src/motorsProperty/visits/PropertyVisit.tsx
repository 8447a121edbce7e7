/*
 * Draws one property visit with its actions and, below them, the step that the chosen action
 * needs. Tapping an action saves nothing: it reports a choice through `onChoose`, and the parent
 * hands it back as `choice`. A new time then goes through the picker and other moves through a yes
 * or no question, and both end in `onSave`. The card keeps no state of its own.
 */
import { Button, Card, IntoView, Row, Stack, ThemedText, useBackCloses } from '@marevo/ui';
import { useIsFocused } from '@react-navigation/native';
import type { AssetAppointment, VisitMove } from '../../records/assets/AssetAppointment';
import { ClosingButton } from '../../shared/ClosingButton';
import { MotorVisitPicker } from './MotorVisitPicker';
import { propertyVisitKind, VISIT_ACTION_LABEL } from './propertyVisitWords';
import { isChosen, type VisitChoice } from './useVisits';
import { VisitNotes } from './VisitNotes';
import { visitActions } from './visitRules';
import { visitTime } from './visitTime';
import { visitStatus } from './visitWords';

interface PropertyVisitProps {
  visit: AssetAppointment;
  /**
   * May belong to another visit, so it is matched with `isChosen` before use.
   */
  choice?: VisitChoice;
  /**
   * Called without a choice, it closes the open one.
   */
  onChoose: (choice?: VisitChoice) => void;
  /**
   * `startsAt` is passed only with RESCHEDULE_PROPOSED; the other moves go without a time.
   */
  onSave: (move: VisitMove, startsAt?: string) => void;
  /**
   * When false, the actions, the picker and the "Yes" button are disabled. "Go back" depends on
   * `busy` alone, so a question can be closed even when the viewer can't act.
   */
  canAct: boolean;
  busy: boolean;
}

/** A visit to property, and what the viewer can do about it. */
export function PropertyVisit({ visit, choice, onChoose, onSave, canAct, busy }: PropertyVisitProps) {
  // The version goes into each choice beside the id, so a choice tells which state of the visit
  // the viewer was looking at.
  const { appointment_id: id, version, listing } = visit;
  // Undefined unless the choice is about this visit, which keeps the other cards closed while one
  // is open.
  const asked = isChosen(choice, visit) ? choice?.move : undefined;
  // The choice of another time has no button that closes it.
  useBackCloses(useIsFocused() && asked === 'RESCHEDULE_PROPOSED' && !busy && (() => onChoose()));
  // Keying the lower part by move mounts it anew when the viewer goes from one action to another,
  // so nothing typed or picked under the former one stays.
  return (
    <Card>
      <Stack gap={3}>
        <Stack gap={1}>
          <ThemedText variant="subheading" accessibilityRole="header">
            {listing.title}
          </ThemedText>
          <ThemedText tone="muted">
            {`${propertyVisitKind(visit.kind)} · ${visit.role === 'SELLER' ? 'Buyer request' : 'Your request'}`}
          </ThemedText>
          <ThemedText>{visitTime(visit.starts_at)}</ThemedText>
        </Stack>
        <ThemedText variant="label">{visitStatus(visit.state)}</ThemedText>
        <VisitNotes visit={visit} />
        <Row gap={2} evenButtons>
          {visitActions(visit).map((move) => (
            <Button
              key={move}
              variant={move === 'CONFIRMED' ? 'primary' : 'secondary'}
              disabled={!canAct}
              about={`${listing.title}, ${visitTime(visit.starts_at)}`}
              onPress={() => onChoose({ id, version, move })}
            >
              {VISIT_ACTION_LABEL[move]}
            </Button>
          ))}
        </Row>
        {asked && (
          <IntoView key={asked}>
            {asked === 'RESCHEDULE_PROPOSED' ? (
              <MotorVisitPicker
                label="Send new time"
                movedFrom={visit.starts_at}
                disabled={!canAct}
                onChoose={(startsAt) => onSave(asked, startsAt)}
              />
            ) : (
              <Stack gap={2}>
                <ThemedText variant="subheading">{`${VISIT_ACTION_LABEL[asked]}?`}</ThemedText>
                <Row gap={2} evenButtons>
                  <Button disabled={!canAct} loading={busy} onPress={() => onSave(asked)}>
                    {`Yes, ${VISIT_ACTION_LABEL[asked].toLowerCase()}`}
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

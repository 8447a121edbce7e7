/*
 * Shows a mission as a card: its brief, its saved and hidden products, and buttons to open,
 * continue or delete it. The mission comes from `useMission`, and hiding or unhiding goes through
 * `useMissionWrites`, with the product's id as the name of the write. `running` therefore tells
 * the lists which product is being changed. The lists are worked out from the mission's candidates
 * at every render, so they follow whatever was read last.
 */
import {
  AnswerAlert,
  Button,
  Card,
  failureOf,
  LoadError,
  LoadingSkeleton,
  Row,
  Stack,
  TapShield,
  ThemedText,
} from '@marevo/ui';
import { removeMissionCandidate, setMissionCandidate } from '../../api/calls/missions';
import type { Mission } from '../../records/assistant/mission';
import { BriefChips } from './BriefChips';
import { CandidateList } from './CandidateList';
import { DeleteMission } from './DeleteMission';
import { useMission } from './missionQueries';
import { useMissionWrites } from './useMissionWrites';

interface MissionSectionProps {
  missionId: string;
  /** Leaves out the list of hidden products if it is empty. */
  compact?: boolean;
  /**
   * Without `onOpen` or `onContinue` the card leaves out that button. The delete button is there
   * either way.
   */
  onOpen?: () => void;
  onContinue?: () => void;
  /** The customer is on the way to the assistant. */
  isContinuing?: boolean;
  onDeleted?: () => void;
}

/** A mission with the products that it remembers. */
export function MissionSection({ missionId, compact = false, ...actions }: MissionSectionProps) {
  const query = useMission(missionId);
  const { data: mission, isError } = query;
  const { running, failureOf: problemOf, write } = useMissionWrites(missionId, 'candidates');
  const problem = problemOf();
  if (!mission) {
    // On the mission's own page, another part already says that the mission is loading or has failed.
    if (!compact) return null;
    // A failed later read doesn't reach these lines while an earlier mission is still held.
    if (!isError) return <LoadingSkeleton rows={1} />;
    return <LoadError compact {...failureOf(query)} />;
  }

  const hide = (merchantProductId: string) =>
    void write({
      name: merchantProductId,
      sends: 'HIDDEN',
      send: () => setMissionCandidate(missionId, { merchantProductId, state: 'HIDDEN' }),
      // Looks for the product among the hidden ones: being in the list of candidates isn't enough,
      // since a saved product is there too.
      isDone: (now) => inState(now, 'HIDDEN').some((one) => one.merchant_product_id === merchantProductId),
    });
  const unhide = (merchantProductId: string) =>
    void write({
      name: merchantProductId,
      sends: 'DELETE',
      send: () => removeMissionCandidate(missionId, merchantProductId),
      // Unhiding deletes the candidate instead of turning it back to SAVED, so it must be gone in
      // every state. The product then stands in neither list.
      isDone: ({ candidates }) => !candidates.some((one) => one.merchant_product_id === merchantProductId),
    });

  // Both lengths go into the key of the `TapShield`. Hiding the one saved product turns '1 0' into
  // '0 1', which mounts a new shield, while a key made of the sum would stay 1.
  const saved = inState(mission, 'SAVED');
  const hidden = inState(mission, 'HIDDEN');
  const { onOpen, onContinue, isContinuing, onDeleted } = actions;
  return (
    <Card testID={`mission-${missionId}`}>
      <Stack gap={3}>
        <ThemedText variant="heading">{mission.title}</ThemedText>
        <BriefChips brief={mission.brief} />
        <CandidateList heading="Saved" candidates={saved} action="Hide" running={running} onAct={hide} />
        {saved.length === 0 && <ThemedText tone="muted">Nothing saved in this mission yet.</ThemedText>}
        {!(compact && hidden.length === 0) && (
          <CandidateList heading="Hidden" candidates={hidden} action="Unhide" running={running} onAct={unhide} />
        )}
        {problem && <AnswerAlert tone="alert">{problem}</AnswerAlert>}
        <Row gap={2} evenButtons>
          {onOpen && (
            <Button size="sm" about={mission.title} onPress={onOpen}>
              Open mission
            </Button>
          )}
          {onContinue && (
            <Button size="sm" loading={isContinuing} onPress={onContinue}>
              Continue shopping
            </Button>
          )}
          <DeleteMission missionId={missionId} title={mission.title} onDeleted={onDeleted} />
        </Row>
        <TapShield key={`${saved.length} ${hidden.length}`} />
      </Stack>
    </Card>
  );
}

const inState = ({ candidates }: Mission, wanted: 'SAVED' | 'HIDDEN') =>
  candidates.filter(({ state }) => state === wanted);

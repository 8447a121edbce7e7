/*
 * Shows how far a mission has come, with a button for each move that `missionMoves` allows, and a
 * notes field with its own save button. Status moves and notes go through the same `write`, so
 * they share `running`, `busy` and one failure message, and a write under way disables the other
 * buttons too. Typed notes live in a form apart from the mission. A second component reads the
 * mission first, for a caller that has just its id.
 */
import {
  AnswerAlert,
  Button,
  codeWords,
  InlineAlert,
  LoadingSkeleton,
  Row,
  Section,
  TextInput,
  ThemedText,
} from '@marevo/ui';
import { useRecordForm } from '@marevo/ui/writes';
import { updateMission } from '../../api/calls/missions';
import { accountKey } from '../../api/clientSession';
import type { Mission } from '../../records/assistant/mission';
import { missionMoves } from './missionMoves';
import { useMission } from './missionQueries';
import { useMissionWrites } from './useMissionWrites';

interface MissionLifecycleProps extends Pick<Mission, 'status'> {
  missionId: string;
  notes: string | null;
}

/** How far a mission has come, and the customer's own notes. */
export function MissionLifecycle({ missionId, status, notes }: MissionLifecycleProps) {
  const { running, busy, failureOf, isDone, write } = useMissionWrites(missionId, 'lifecycle');
  const problem = failureOf();
  // The field needs a string, so null notes start as ''. The key names the mission, so that text
  // typed for one mission isn't offered in another.
  const form = useRecordForm({ text: notes ?? '' }, notes, [accountKey(`notes of mission ${missionId}`)]);
  const { text } = form.values;

  const saveNotes = () => {
    // Notes of only spaces become null: '  ' trims to '', and '' || null is null. That same value
    // is sent and compared below.
    const trimmed = text.trim() || null;
    void write({
      name: 'notes',
      sends: trimmed,
      form,
      send: () => updateMission(missionId, { notes: trimmed }),
      // A mission without the field counts as null here. Without `??`, undefined would not equal
      // null, and cleared notes would not be recognised.
      isDone: (now) => (now.notes ?? null) === trimmed,
    });
  };

  return (
    <Section title={`Status: ${codeWords(status)}`}>
      <Row gap={2} evenButtons>
        {missionMoves(status).map(({ label, to }) => (
          <Button
            key={to}
            variant="secondary"
            loading={running === to}
            disabled={busy}
            onPress={() =>
              void write({
                name: to,
                sends: to,
                send: () => updateMission(missionId, { status: to }),
                isDone: (now) => now.status === to,
              })
            }
          >
            {label}
          </Button>
        ))}
      </Row>
      <TextInput
        id="mission-notes"
        label="Notes"
        multiline
        value={text}
        onChangeText={(typed) => form.change({ text: typed })}
      />
      <Row gap={3}>
        <Button variant="secondary" loading={running === 'notes'} disabled={busy} onPress={saveNotes}>
          Save notes
        </Button>
        {isDone('notes') && !form.isTouched && <ThemedText tone="muted">Saved.</ThemedText>}
      </Row>
      {problem && <AnswerAlert tone="alert">{problem}</AnswerAlert>}
      <ThemedText variant="caption" tone="muted">
        You can delete this mission and everything it remembers at any time.
      </ThemedText>
    </Section>
  );
}

/** `MissionLifecycle` for a mission that has to be read first. */
export function MissionLifecycleFor({ missionId }: { missionId: string }) {
  const { data: mission, isError, isFetching, refetch } = useMission(missionId);
  // The mission is checked before the error, so a later read that fails leaves the page standing.
  if (mission) {
    const { status, notes = null } = mission;
    return <MissionLifecycle missionId={missionId} status={status} notes={notes} />;
  }
  if (!isError) return <LoadingSkeleton shape="detail" />;
  return (
    <InlineAlert tone="alert" action={{ label: 'Try again', loading: isFetching, onPress: () => void refetch() }}>
      Could not load this mission.
    </InlineAlert>
  );
}

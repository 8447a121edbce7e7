/*
 * Asks, deletes one mission, then takes it out of the cached list and tells the owner. A failed
 * call may still count as a success if the missions, read again, no longer hold this one. Any
 * other failure leaves the dialog open with the problem in it.
 */
import { AnswerAlert, Button, ConfirmDialog, Stack, ThemedText } from '@marevo/ui';
import { arrivedAnyway, isDefiniteRefusal, useOneAction } from '@marevo/ui/writes';
import { useQueryClient } from '@tanstack/react-query';
import { useState } from 'react';
import { deleteMission, listMissions } from '../../api/calls/missions';
import { missionsQuery } from './missionQueries';
import { missionFailure } from './useMissionWrites';

interface DeleteMissionProps {
  missionId: string;
  title: string;
  onDeleted?: () => void;
}

/** An earlier try may have deleted it. */
const mayBeGone = (error: unknown) => !isDefiniteRefusal(error, [404]);

/** Asks before the mission is deleted. What the customer keeps among the saved items stays. */
export function DeleteMission({ missionId, title, onDeleted }: DeleteMissionProps) {
  const queries = useQueryClient();
  const { busy, problem, forgetProblem, run } = useOneAction(missionFailure);
  const [isOpen, setOpen] = useState(false);

  // Serves twice: as the proof that the mission is gone from a fresh list, and as the filter that
  // drops it from the cached one.
  const isOther = (mission: { mission_id: string }) => mission.mission_id !== missionId;
  const open = (opened: boolean) => {
    forgetProblem();
    setOpen(opened);
  };
  const remove = () =>
    void run('delete', async () => {
      await deleteMission(missionId).catch((error) =>
        arrivedAnyway(error, async () => (await listMissions()).every(isOther), mayBeGone),
      );
      // Reached only when the deletion is certain, since an error that remains ends the work
      // above.
      setOpen(false);
      // Removes the row at once, without waiting for the server; a list that was never loaded
      // stays undefined.
      queries.setQueryData(missionsQuery.queryKey, (missions) => missions?.filter(isOther));
      void queries.invalidateQueries({ queryKey: missionsQuery.queryKey });
      // Comes last, because the owner may leave the screen here.
      onDeleted?.();
    });

  return (
    <>
      <Button size="sm" variant="secondary" about={title} onPress={() => open(true)}>
        Delete mission
      </Button>
      <ConfirmDialog
        open={isOpen}
        title="Delete this mission?"
        body={
          <Stack gap={3}>
            <ThemedText tone="muted">
              The mission and its hidden items are removed for good. Items you saved to your Saved list are kept.
            </ThemedText>
            {problem && <AnswerAlert tone="alert">{problem}</AnswerAlert>}
          </Stack>
        }
        confirmLabel="Delete mission"
        confirmVariant="danger"
        busy={busy}
        onConfirm={remove}
        onCancel={() => open(false)}
      />
    </>
  );
}

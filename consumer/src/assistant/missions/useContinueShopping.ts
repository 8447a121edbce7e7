import { shortRequestKey, useOneAction } from '@marevo/ui/writes';
import { useQueryClient } from '@tanstack/react-query';
import { assistantTurn } from '../../api/calls/assistant';

/** Makes the mission the one that the assistant works on. Then opens the assistant, even if that failed. */
export function useContinueShopping(missionId: string, openAssistant: () => void) {
  const queries = useQueryClient();
  const { busy: isContinuing, run } = useOneAction();
  const continueShopping = () =>
    void run('continue', async () => {
      try {
        await assistantTurn({
          clientMessageId: shortRequestKey(),
          action: { type: 'patch_brief', mission_id: missionId, patch: {} },
          missionId,
        });
        await queries.invalidateQueries({ queryKey: ['assistant-thread'] });
      } catch {
        // The customer can still name the mission to the assistant.
      }
      openAssistant();
    });
  return { isContinuing, continueShopping };
}

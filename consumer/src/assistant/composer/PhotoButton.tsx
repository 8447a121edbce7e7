/*
 * Lets the customer pick a picture, sends it to the visual search and hands the follow-ups and
 * recognised query to the parent. Failures go to the parent as a message, unless the answer turns
 * out to have arrived after all.
 */
import { ChatIconButton, errorMessage } from '@marevo/ui';
import { isOutcomeUnclear, useIsMounted, useOneAction } from '@marevo/ui/writes';
import { visualSearch } from '../../api/calls/assistant';
import { captureSessionGuard } from '../../api/clientSession';
import { pickImage } from '../../shared/pickers';
import type { FollowUp } from '../talk/Talk';

interface PhotoButtonProps {
  /**
   * Disables the button for work going on elsewhere; the search's own progress comes from
   * useOneAction.
   */
  busy: boolean;
  missionId?: string;
  onResult: (followUps: readonly FollowUp[], query: string) => void;
  /** Called after a lost answer. Returns whether the conversation shows that answer. */
  hasAnswer: () => Promise<boolean>;
  onError: (message: string) => void;
}

/** Searches with a picture. */
export function PhotoButton({ busy, missionId, onResult, hasAnswer, onError }: PhotoButtonProps) {
  const { busy: isSearching, run } = useOneAction();
  const isMounted = useIsMounted();

  const search = async () => {
    // Captured before the first wait, so that a change of session during picking or searching is
    // noticed afterwards.
    const isSameSession = captureSessionGuard();
    try {
      const photo = await pickImage();
      // No picture was chosen, which is not an error.
      if (!photo) return;
      const { base64, mediaType } = photo;
      const found = await visualSearch({ image_base64: base64, media_type: mediaType, mission_id: missionId });
      if (isMounted()) onResult(found.follow_ups ?? [], found.description?.query ?? '');
    } catch (error) {
      // The server may have answered even though the reply was lost. The conversation is consulted
      // only in the same session, and a failing check counts as no answer, so the error is still
      // shown.
      const mayBeThere = isOutcomeUnclear(error) && isSameSession();
      if (mayBeThere && (await hasAnswer().catch(() => false))) return;
      if (isMounted()) onError(errorMessage(error, 'Photo search failed.'));
    }
  };
  return (
    <ChatIconButton
      icon="camera"
      label={isSearching ? 'Looking at your photo' : 'Search with a photo'}
      busy={isSearching}
      disabled={busy}
      onPress={() => void run('search', search)}
    />
  );
}

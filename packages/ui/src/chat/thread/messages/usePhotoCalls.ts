/*
 * Gives the photo viewer its two calls, reloading and reporting, bound to one thread. Reloading
 * writes the new photo into the shown history, so it must make sure that this is still the same
 * history once the answer is there.
 */
import { useMemo } from 'react';
import { isOnline } from '../../../network/networkMonitor';
import type { HumanChatApi } from '../../humanChatApi';
import type { PhotoViewerProps } from '../../photos/PhotoViewer';
import { withPhoto } from '../history/threadHistory';
import type { ShownHistory } from '../history/useThread';
import type { UnsentChat } from '../unsent/UnsentChat';

export type PhotoCalls = Pick<PhotoViewerProps, 'onRefresh' | 'onReport'>;

interface PhotosOfThread {
  api: HumanChatApi;
  threadId: string;
  history: ShownHistory;
  chat: UnsentChat;
}

/** What a user can do about a photo of the thread, as far as there are calls for it. */
export function usePhotoCalls({ api, threadId, history, chat }: PhotosOfThread): PhotoCalls {
  // `ThreadMessages` has this object among the dependencies of its list, so a new one on each
  // render would build all messages again.
  return useMemo(() => {
    const { refreshPhoto, reportPhoto } = api;
    return {
      onRefresh:
        refreshPhoto &&
        (async (photoId) => {
          if (!chat.isCurrent() || !isOnline()) throw new Error('Connect to Marevo to reload this photo.');
          // Kept for its epoch alone. The photo goes into `now`, read after the call, so that
          // messages which came meanwhile are not lost. If nothing was shown at the start, the
          // epochs differ and the photo is dropped.
          const asked = history.get();
          const photo = await refreshPhoto(threadId, photoId);
          const now = history.get();
          if (!now || !chat.isCurrent() || now.epoch !== asked?.epoch || photo.photo_id !== photoId) {
            throw new Error('This conversation changed. Open the photo again.');
          }
          history.set(withPhoto(now, photo));
        }),
      onReport: reportPhoto && ((photoId, reason) => reportPhoto(threadId, photoId, reason)),
    };
  }, [api, threadId, history, chat]);
}

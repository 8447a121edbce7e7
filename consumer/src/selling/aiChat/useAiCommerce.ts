/*
 * Holds a conversation with the assistant and runs its requests one at a time. Texts and photos go
 * through `act`, which handles failures, and end in `note`, which stores the context id for the
 * next request and adds the words and the answer together. A failed request therefore leaves no
 * entry, only a failure and something to send again.
 */
import { type PickedImage, useNetworkStatus } from '@marevo/ui';
import { useOneAction } from '@marevo/ui/writes';
import { useRef, useState } from 'react';
import { type AiCommerceAction, type AiCommerceReply, sendAiMessage, sendAiPhoto } from '../../api/calls/aiCommerce';
import { captureSessionGuard } from '../../api/clientSession';
import { failureText } from '../../api/serverMessage';
import type { ScreenTarget } from '../../navigation/openScreen';
import { pickImage } from '../../shared/pickers';
import { handPhoto } from './handedPhoto';

/** What the customer said, or what was answered. */
type AiCommerceEntry = string | AiCommerceReply;

/** A conversation about buying and selling. It ends with its screen. */
export function useAiCommerce(onOpen: (screen: ScreenTarget) => void) {
  const { online } = useNetworkStatus();
  // The guard is captured on the first render, so it stays bound to the session in which the
  // conversation began.
  const [isSameSession] = useState(captureSessionGuard);
  const [contextId, setContextId] = useState<string>();
  const [entries, setEntries] = useState<AiCommerceEntry[]>([]);
  const [draft, setDraft] = useState('');
  const [sending, setSending] = useState<string>();
  const [failure, setFailure] = useState<string>();
  const [unsentPhoto, setUnsentPhoto] = useState<PickedImage>();
  // Unlike `unsentPhoto`, this survives an answer, so a later action can still hand the photo to a
  // new listing.
  const lastPhoto = useRef<PickedImage>(undefined);
  const { busy, run } = useOneAction();
  const canAct = online && !busy && isSameSession();

  const act = (action: () => Promise<void>) => {
    if (!canAct) return;
    void run('say', async () => {
      setFailure(undefined);
      try {
        await action();
      } catch (error) {
        // A failure that arrives after the session changed is not shown.
        if (isSameSession()) setFailure(failureText(error));
      } finally {
        setSending(undefined);
      }
    });
  };

  const note = (said: string, reply: AiCommerceReply) => {
    setContextId(reply.context_id);
    setUnsentPhoto(undefined);
    setEntries((all) => [...all, said, reply]);
  };

  const say = (text: string) => {
    if (!text) return;
    act(async () => {
      setSending(text);
      note(text, await sendAiMessage(text, contextId));
      // What was typed meanwhile stays.
      setDraft((now) => (now.trim() === text ? '' : now));
    });
  };

  // The photo is marked as unsent before the request. If that throws, the mark stays and offers
  // another try; `note` clears it on any answer, even one to a text.
  const sendPhoto = async (photo: PickedImage) => {
    lastPhoto.current = photo;
    setUnsentPhoto(photo);
    note('Photo', await sendAiPhoto(photo.base64, contextId));
  };

  const choosePhoto = (source: 'camera' | 'gallery') =>
    act(async () => {
      const photo = await pickImage({ source, productPhoto: true });
      // Without a photo from the picker, nothing is sent.
      if (photo) await sendPhoto(photo);
    });

  // `say` wins over `open`, and an `open` that is not listed here does nothing.
  const follow = ({ say: text, open }: AiCommerceAction) => {
    if (!canAct) return;
    if (text) say(text);
    else if (open === 'camera' || open === 'gallery') choosePhoto(open);
    else if (open === '/selling/start' || open === '/selling/pudo') {
      // Handed over before the screen changes, so that it is ready when a new listing asks for it.
      if (lastPhoto.current) handPhoto(lastPhoto.current, isSameSession);
      onOpen({ route: 'Sell' });
    }
  };

  return {
    online,
    busy,
    canAct,
    entries,
    draft,
    setDraft,
    /** What is being said, until it is answered. */
    sending,
    failure,
    send: () => say(draft.trim()),
    choosePhoto,
    /** Set if a photo got no answer, until the conversation goes on. */
    sendPhotoAgain: unsentPhoto && (() => act(() => sendPhoto(unsentPhoto))),
    follow,
  };
}

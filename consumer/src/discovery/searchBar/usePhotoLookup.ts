/*
 * Takes a photo from picker to answer: pick, check with photoProblem, show, send, then publish
 * words or an error. Every step replaces the whole lookup state, so a new attempt keeps nothing of
 * an earlier one.
 */
import { type PickedImage, useNetworkStatus } from '@marevo/ui';
import { useIsMounted, useOneAction } from '@marevo/ui/writes';
import { useState } from 'react';
import { identifyShoppingPhoto } from '../../api/calls/assistant';
import { captureSessionGuard } from '../../api/clientSession';
import { pickImage } from '../../shared/pickers';
import { photoFailure, photoProblem } from './photoProblem';

interface Lookup {
  photo?: PickedImage;
  /** What the photo shows. */
  words?: string;
  error?: string;
}

/**
 * Has the server name what a photo shows. A lookup belongs to the sheet that started it: a sheet opened again can start
 * at once, even if an earlier lookup still waits.
 */
export function usePhotoLookup() {
  const { online } = useNetworkStatus();
  const isMounted = useIsMounted();
  const { busy, run } = useOneAction();
  const [lookup, setLookup] = useState<Lookup>({});

  async function look(source: 'camera' | 'gallery') {
    // Captured before the first wait; taken later, it could not notice a change of session during
    // the picking.
    const isSameSession = captureSessionGuard();
    const isCurrent = () => isMounted() && isSameSession();
    let photo: PickedImage | undefined;
    setLookup({});
    try {
      photo = (await pickImage({ source, searchPhoto: true })) ?? undefined;
      if (!photo || !isCurrent()) return;
      const error = photoProblem(photo);
      if (error) return setLookup({ error });
      // Shown before the call, so the customer sees the photo while the answer is awaited.
      setLookup({ photo });
      const { base64, mediaType } = photo;
      const answer = await identifyShoppingPhoto({ image_base64: base64, media_type: mediaType });
      const words = namedItem(answer);
      if (isCurrent()) setLookup({ photo, words, error: words ? undefined : NOT_RECOGNISED });
    } catch (error) {
      // `photo` is still undefined if the picker failed; after a failed call it stays visible
      // beside the message.
      if (isCurrent()) setLookup({ photo, error: photoFailure(error) });
    }
  }

  return {
    ...lookup,
    online,
    looking: busy,
    findPhoto: (source: 'camera' | 'gallery') => {
      if (online) void run(source, () => look(source));
    },
  };
}

const NOT_RECOGNISED = 'I could not recognise the item. Try a clear photo or type its name.';

function namedItem(answer: Awaited<ReturnType<typeof identifyShoppingPhoto>> | null): string {
  // A missing query, one that isn't text and one of blanks all become '', which look reports as
  // not recognised.
  const named: unknown = answer?.description?.query;
  return typeof named === 'string' ? named.trim() : '';
}

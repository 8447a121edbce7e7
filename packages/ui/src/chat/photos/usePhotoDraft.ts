import { useCallback, useRef, useState } from 'react';
import { type PickedImage, pickImage } from '../../media/pickImage';
import { errorMessage } from '../../network/errorMessage';
import { useOneAction } from '../../writes/useOneAction';
import { MAX_CHAT_PHOTOS, photoProblem, tooManyPhotos } from './photoDraftRules';

export interface PhotoDraft {
  photos: PickedImage[];
  error: string | undefined;
  /** A photo is being picked, or a change saved. */
  busy: boolean;
  /** No more photos fit into the message. */
  full: boolean;
  add(source?: 'gallery' | 'camera'): void;
  remove(position: number): void;
  /** Brings back photos that were saved earlier. */
  restore(photos: PickedImage[]): void;
  clear(): void;
}

/**
 * The photos of a message that is being written. With `save`, a change is kept first and shown after that; for an
 * `owner`, a photo is not lost when the app ends behind the camera.
 */
export function usePhotoDraft(
  limit = MAX_CHAT_PHOTOS,
  save?: (photos: PickedImage[]) => unknown,
  owner?: () => string | undefined,
): PhotoDraft {
  const [photos, setPhotos] = useState<PickedImage[]>([]);
  const [error, setError] = useState<string>();
  const { busy, run } = useOneAction();
  // The draft may be restored or cleared while the picker is open.
  const latest = useRef(photos);

  const restore = useCallback((list: PickedImage[]) => {
    latest.current = list;
    setPhotos(list);
  }, []);

  const clear = useCallback(() => {
    restore([]);
    setError(undefined);
  }, [restore]);

  const change = (name: string, work: () => Promise<string | undefined>) => {
    void run(name, async () => {
      setError(undefined);
      setError(await work());
    });
  };

  async function adopt(list: PickedImage[]) {
    await save?.(list);
    restore(list);
  }

  const isFull = () => latest.current.length >= limit;

  async function pick(source: 'gallery' | 'camera'): Promise<string | undefined> {
    if (isFull()) return tooManyPhotos(limit);
    try {
      const photo = await pickImage({ source, chatPhoto: true, keptFor: owner?.() });
      if (!photo) return undefined;
      const problem = isFull() ? tooManyPhotos(limit) : photoProblem(latest.current, photo);
      if (!problem) await adopt([...latest.current, photo]);
      return problem;
    } catch (failure) {
      return errorMessage(failure, 'Could not add that photo.');
    }
  }

  async function drop(position: number): Promise<string | undefined> {
    try {
      await adopt(latest.current.filter((_, index) => index !== position));
      return undefined;
    } catch {
      return 'Could not save the photo change. Try again.';
    }
  }

  return {
    photos,
    error,
    busy,
    full: photos.length >= limit,
    add: (source = 'gallery') => change('add', () => pick(source)),
    remove: (position) => change('remove', () => drop(position)),
    restore,
    clear,
  };
}

import { onPhotoChosen } from '@marevo/device';
import { useEffect, useSyncExternalStore } from 'react';
import { ViewStore } from '../writes/ViewStore';

/** Photos that would be lost with whoever is served: the phone still makes them smaller, or a message waits with them. */
class ChosenPhotos extends ViewStore<{ count: number }> {
  /** Returns how to take it back. */
  hold = (): (() => void) => {
    this.show({ count: this.view.count + 1 });
    return () => this.show({ count: this.view.count - 1 });
  };

  /** An open picker without a choice doesn't count: a browser may never tell that it was cancelled. */
  follow<Photo>(picking: Promise<Photo>, onChosen?: () => void): Promise<Photo> {
    let release: (() => void) | undefined;
    const stop = onPhotoChosen(() => {
      if (release) return;
      release = this.hold();
      onChosen?.();
    });
    return picking.finally(() => {
      stop();
      release?.();
    });
  }
}

export const chosenPhotos = new ChosenPhotos({ count: 0 });

export const useHasChosenPhoto = (): boolean =>
  useSyncExternalStore(chosenPhotos.subscribe, () => chosenPhotos.getView().count > 0);

/** For a message that holds some. */
export function useHeldPhotos(isHolding: boolean): void {
  useEffect(() => (isHolding ? chosenPhotos.hold() : undefined), [isHolding]);
}

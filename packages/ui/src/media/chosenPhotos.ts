import { onPhotoChosen } from '@marevo/device';
import { useSyncExternalStore } from 'react';
import { ViewStore } from '../writes/ViewStore';

/** Photos that were chosen, while the phone still makes them small enough to send. */
class ChosenPhotos extends ViewStore<{ count: number }> {
  /** An open picker without a choice doesn't count: a browser may never tell that it was cancelled. */
  follow<Photo>(picking: Promise<Photo>, onChosen?: () => void): Promise<Photo> {
    let chosen = 0;
    const stop = onPhotoChosen(() => {
      if (chosen > 0) return;
      chosen = 1;
      this.show({ count: this.view.count + 1 });
      onChosen?.();
    });
    return picking.finally(() => {
      stop();
      this.show({ count: this.view.count - chosen });
    });
  }
}

export const chosenPhotos = new ChosenPhotos({ count: 0 });

export const useHasChosenPhoto = (): boolean =>
  useSyncExternalStore(chosenPhotos.subscribe, () => chosenPhotos.getView().count > 0);

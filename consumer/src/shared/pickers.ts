import { pickImage as pickAnyImage, pickVideo as pickAnyVideo } from '@marevo/ui';
import { whileServed } from '../api/clientSession';

/** Like the pickers of `@marevo/ui`, but what was picked for one customer never goes to the next. */
export const pickImage: typeof pickAnyImage = (options) => whileServed(pickAnyImage(options));

export const pickVideo: typeof pickAnyVideo = (options) => {
  const picking = pickAnyVideo(options);
  return whileServed(picking).catch((error) => {
    // The phone would otherwise keep a copy of the whole video.
    void picking.then(
      (video) => video?.discard(),
      () => undefined,
    );
    throw error;
  });
};

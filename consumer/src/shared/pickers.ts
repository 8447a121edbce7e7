import { pickImage as pickAnyImage, pickVideo as pickAnyVideo } from '@marevo/ui';
import { whileServed } from '../api/clientSession';

/** As those of `@marevo/ui`, but what was picked for a customer goes to nobody else. */
export const pickImage: typeof pickAnyImage = (options) => whileServed(pickAnyImage(options));

export const pickVideo: typeof pickAnyVideo = (options) => {
  const picking = pickAnyVideo(options);
  return whileServed(picking).catch((error) => {
    // The phone holds a copy of the whole video.
    void picking.then(
      (video) => video?.discard(),
      () => undefined,
    );
    throw error;
  });
};

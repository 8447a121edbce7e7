/*
 * Shows ProductVideoGallery with one video that has neither a length nor a thumbnail, and with
 * three that have both.
 */
import { ProductVideoGallery } from '@marevo/consumer/parts';
import { drawnPicture } from '../../frame/drawnPicture';
import { Sample } from '../../frame/Sample';

const thumbnail_url = drawnPicture({ width: 160, height: 96, color: '#0F766E' });
/**
 * The .invalid domain is reserved and never resolves, so no real video can load. The 75 seconds
 * give a length above one minute.
 */
const clip = (name: string) => ({ url: `https://videos.invalid/${name}.mp4`, duration_seconds: 75, thumbnail_url });

export function Page() {
  return (
    <>
      <Sample name="One, of unknown length">
        <ProductVideoGallery
          title="Super Rice"
          videos={[{ url: 'https://videos.invalid/rice.mp4', duration_seconds: null }]}
        />
      </Sample>
      <Sample name="Three">
        <ProductVideoGallery title="Super Rice" videos={[clip('a'), clip('b'), clip('c')]} />
      </Sample>
    </>
  );
}

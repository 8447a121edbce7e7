/*
 * Shows the placeholder for missing media with its defaults, with an icon, label and height of its
 * own, and as a small square of 72.
 */
import { MediaPlaceholder } from '@marevo/ui';
import { Sample } from '../../frame/Sample';

export function Page() {
  return (
    <>
      <Sample name="No photo">
        <MediaPlaceholder />
      </Sample>
      <Sample name="Own icon, label and height">
        <MediaPlaceholder icon="camera" label="The seller has not sent a video of this machine yet" height={200} />
      </Sample>
      <Sample name="Small">
        <MediaPlaceholder label="No photo" height={72} style={{ width: 72 }} />
      </Sample>
    </>
  );
}

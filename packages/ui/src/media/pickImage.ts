import { askForCamera, offerAppSettings, pickPhoto, takeLostPhoto } from '@marevo/device';
import { errorMessage } from '../network/errorMessage';
import { noteCamera, takeCameraNote } from './cameraNotes';
import { chosenPhotos } from './chosenPhotos';

export interface PickedImage {
  /** The picture's bytes, without a data address in front. */
  base64: string;
  mediaType: string;
}

interface PickImageOptions {
  /** "camera" takes a new photo; anything else chooses one from the photo library. */
  source?: 'camera' | 'gallery';
  searchPhoto?: boolean;
  chatPhoto?: boolean;
  productPhoto?: boolean;
  /** Names the caller that asks `takeLostImage` for the photo if the app ends behind the camera. */
  keptFor?: string;
  /** Called when the user has chosen a photo that the phone is still preparing: from now on, leaving would lose it. */
  onChosen?: () => void;
}

const REFUSED = {
  camera: 'Allow camera access to take a photo.',
  storage: 'Allow storage access to take a photo.',
};

const NOT_OPENED = 'This photo could not be opened. Try another one.';

/** The base64 form of the bytes that open every JPEG file. */
const JPEG_START = '/9j/';

/**
 * Lets the user take or choose one photo. Null when the user cancels; fails without access to the camera, and for a photo
 * that can't be opened.
 */
export async function pickImage(options: PickImageOptions = {}): Promise<PickedImage | null> {
  const source = options.source === 'camera' ? 'camera' : 'library';
  if (source === 'camera') await allowCamera();
  const note = source === 'camera' ? await noteCamera(options.keptFor) : undefined;
  const photo = await chosenPhotos
    .follow(pickPhoto({ source, quality: quality(options) }), options.onChosen)
    .catch((error) => {
      throw new Error(errorMessage(error, NOT_OPENED));
    })
    .finally(() => note?.remove());
  if (!photo?.base64) return null;
  const { base64, mimeType } = photo;
  const isJpeg = options.searchPhoto && base64.startsWith(JPEG_START);
  return { base64, mediaType: (!isJpeg && mimeType) || 'image/jpeg' };
}

/** The photo that was being taken for this owner when Android ended the app behind the camera. */
export async function takeLostImage(owner: string, options: PickImageOptions): Promise<PickedImage | null> {
  const taken = await takeCameraNote(owner);
  const photo = taken && (await takeLostPhoto({ ...taken, quality: quality(options) }));
  return photo?.base64 ? { base64: photo.base64, mediaType: photo.mimeType || 'image/jpeg' } : null;
}

/** To choose a photo needs no permission: the phone's own picker hands over just that one. */
async function allowCamera(): Promise<void> {
  const refusal = await askForCamera();
  if (!refusal) return;
  const reason = REFUSED[refusal.of];
  if (refusal.isFinal) offerAppSettings(reason);
  throw new Error(reason);
}

/** Photos travel over poor connections, so each is only as good as its purpose needs. */
function quality({ searchPhoto, chatPhoto, productPhoto }: PickImageOptions): number {
  if (searchPhoto || chatPhoto) return 0.4;
  return productPhoto ? 0.5 : 0.6;
}

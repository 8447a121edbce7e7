import { discardFile, keepPicture, readFileRange } from '@marevo/device';
import type { PickedImage } from '@marevo/ui';
import { requestKey } from '@marevo/ui/writes';

/** A picked photo that waits in a file until it is sent: several at once would fill the memory of a cheap phone. */
export interface KeptPhoto {
  id: string;
  uri: string;
}

export async function keepPhoto({ base64, mediaType }: PickedImage): Promise<KeptPhoto> {
  return { id: requestKey(), uri: await keepPicture({ base64, mimeType: mediaType }) };
}

/** The photo in base64. */
export async function readPhoto({ uri }: KeptPhoto): Promise<string> {
  try {
    return await readFileRange(uri, 0, Number.POSITIVE_INFINITY);
  } catch {
    throw new Error('A photo is no longer on this phone. Remove it and add it again.');
  }
}

/** The phone clears its temporary files when it needs the room. */
export const isPhotoThere = ({ uri }: KeptPhoto): Promise<boolean> =>
  readFileRange(uri, 0, 1).then(
    (start) => start !== '',
    () => false,
  );

export const dropPhoto = ({ uri }: KeptPhoto): void => discardFile(uri);

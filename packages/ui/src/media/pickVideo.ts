import { askMediaPermission, fileSize, pickVideoFile, readFileRange } from '@marevo/device';

export interface PickedVideo {
  fileName: string;
  mediaType: string;
  /** In bytes. */
  size: number;
  /** The bytes from `position` on, at most `length` of them, in base64. */
  readChunk: (position: number, length: number) => Promise<string>;
}

const MAX_SECONDS = { product: 300, other: 60 };

/** Lets the user choose one video, and reads none of it yet. Null when the user cancels. */
export async function pickVideo({ productVideo = false } = {}): Promise<PickedVideo | null> {
  if (!(await askMediaPermission('library'))) throw new Error('Media permission was denied.');
  const video = await pickVideoFile({ maxSeconds: productVideo ? MAX_SECONDS.product : MAX_SECONDS.other });
  if (!video) return null;
  const { uri, fileName, mimeType } = video;
  const size = video.size || (await fileSize(uri));
  if (!size) throw new Error('Could not read that video.');
  return {
    fileName: fileName || 'video.mp4',
    mediaType: mimeType || 'video/mp4',
    size,
    readChunk: (position, length) => readFileRange(uri, position, Math.max(0, Math.min(length, size - position))),
  };
}

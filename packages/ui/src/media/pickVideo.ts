import { discardFile, fileSize, pickVideoFile, readFileRange } from '@marevo/device';

/** @public */
export interface PickedVideo {
  fileName: string;
  mediaType: string;
  /** In bytes. */
  size: number;
  /** The bytes from `position` on, at most `length` of them, in base64. */
  readChunk: (position: number, length: number) => Promise<string>;
  /** The phone holds a copy of the whole video: call this when it has been read or isn't wanted any more. */
  discard: () => void;
}

const MEGABYTE = 1024 * 1024;

/** Most videos are read whole, and have to fit into the memory of a cheap phone. */
const LIMITS = {
  product: { seconds: 300, text: '5 minutes', megabytes: Number.POSITIVE_INFINITY },
  other: { seconds: 60, text: '60 seconds', megabytes: 25 },
};

type Limit = (typeof LIMITS)[keyof typeof LIMITS];

/** Lets the user choose one video, and reads none of it yet. Null when the user cancels. */
export async function pickVideo({ productVideo = false } = {}): Promise<PickedVideo | null> {
  const video = await pickVideoFile();
  if (!video) return null;
  const { uri, fileName, mimeType, seconds = 0 } = video;
  const size = video.size || (await fileSize(uri)) || 0;
  const problem = videoProblem({ size, seconds }, productVideo ? LIMITS.product : LIMITS.other);
  if (problem) {
    discardFile(uri);
    throw new Error(problem);
  }
  return {
    fileName: fileName || 'video.mp4',
    mediaType: mimeType || 'video/mp4',
    size,
    readChunk: (position, length) => readFileRange(uri, position, Math.max(0, Math.min(length, size - position))),
    discard: () => discardFile(uri),
  };
}

function videoProblem({ size, seconds }: { size: number; seconds: number }, limit: Limit): string | undefined {
  if (!size) return 'Could not read that video.';
  // A camera that stops at a full minute records a little more.
  if (seconds >= limit.seconds + 1) return `That video is too long. Choose one of at most ${limit.text}.`;
  if (size > limit.megabytes * MEGABYTE) {
    return `That video is too large. Choose a shorter one, of at most ${limit.megabytes} MB.`;
  }
  return undefined;
}

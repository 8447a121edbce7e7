import { pickVideo } from '@marevo/ui';

/** A video that the user chooses, in base64; undefined when they cancel. The picker refuses one that is too large. */
export async function pickWholeVideo(): Promise<string | undefined> {
  const video = await pickVideo();
  if (!video) return undefined;
  try {
    return await video.readChunk(0, video.size);
  } finally {
    video.discard();
  }
}

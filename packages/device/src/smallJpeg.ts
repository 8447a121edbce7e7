import type { ImageRef } from 'expo-image-manipulator';
import { discardFile } from './discardFile';
import type { Photo } from './pickPhoto';

/** Sharp enough to read a document, and small enough to send over a poor connection. */
const LONGEST_SIDE = 2048;

/** The picture as it is sent. `width` and `height` are those of the original. */
export async function smallJpeg(
  picture: string | ImageRef,
  { width, height }: { width: number; height: number },
  quality: number,
): Promise<Photo> {
  const { ImageManipulator, SaveFormat } = await import('expo-image-manipulator');
  const drawing = ImageManipulator.manipulate(picture);
  if (Math.max(width, height) > LONGEST_SIDE) {
    drawing.resize(width > height ? { width: LONGEST_SIDE } : { height: LONGEST_SIDE });
  }
  const drawn = await drawing.renderAsync();
  const saved = await drawn.saveAsync({ base64: true, compress: quality, format: SaveFormat.JPEG });
  drawing.release();
  drawn.release();
  discardFile(saved.uri);
  return { base64: saved.base64, mimeType: 'image/jpeg' };
}

import { launchCameraAsync, launchImageLibraryAsync } from 'expo-image-picker';
import { discardFile } from './discardFile';

export type PhotoSource = 'camera' | 'library';
export type Photo = { base64?: string; mimeType?: string };

/** Sharp enough to read a document, and small enough to send over a poor connection. */
const LONGEST_SIDE = 2048;

/** Null when the user cancels. */
export async function pickPhoto({ source, quality }: { source: PhotoSource; quality: number }): Promise<Photo | null> {
  const open = source === 'camera' ? launchCameraAsync : launchImageLibraryAsync;
  // The picker gives the original file; the only compression is ours, so the type below is always true.
  const { assets } = await open({ mediaTypes: ['images'], quality: 1 });
  const original = assets?.[0];
  if (!original) return null;

  const { ImageManipulator, SaveFormat } = await import('expo-image-manipulator');
  const { uri, width, height } = original;
  const drawing = ImageManipulator.manipulate(uri);
  if (Math.max(width, height) > LONGEST_SIDE) {
    drawing.resize(width > height ? { width: LONGEST_SIDE } : { height: LONGEST_SIDE });
  }
  const picture = await drawing.renderAsync();
  const saved = await picture.saveAsync({ base64: true, compress: quality, format: SaveFormat.JPEG });
  drawing.release();
  picture.release();
  discardFile(uri);
  discardFile(saved.uri);
  return { base64: saved.base64, mimeType: 'image/jpeg' };
}

import { Directory, File, Paths } from 'expo-file-system';
import { discardFile } from './discardFile';
import type { Photo } from './pickPhoto';
import { smallJpeg } from './smallJpeg';

/**
 * The photo that the camera has taken since the given time without anybody waiting for it any more: Android had ended
 * the app meanwhile. It is given once.
 */
export async function takeLostPhoto({ since, quality }: { since: number; quality: number }): Promise<Photo | null> {
  const uri = newestPhoto(since);
  if (!uri) return null;
  try {
    const { ImageManipulator } = await import('expo-image-manipulator');
    const original = await ImageManipulator.manipulate(uri).renderAsync();
    const photo = await smallJpeg(original, original, quality);
    original.release();
    return photo;
  } catch {
    // The camera had not finished it.
    return null;
  } finally {
    discardFile(uri);
  }
}

/** The library's picker lets the camera write into this folder, and removes the file only when it lives to see it. */
function newestPhoto(since: number): string | undefined {
  const folder = new Directory(Paths.cache, 'ImagePicker');
  if (!folder.exists) return undefined;
  const photos = folder.list().flatMap((file) => {
    const { size, modificationTime } = file instanceof File && /\.jpe?g$/i.test(file.uri) ? file.info() : {};
    return size && modificationTime && modificationTime >= since ? [{ uri: file.uri, modificationTime }] : [];
  });
  return photos.sort((one, other) => other.modificationTime - one.modificationTime)[0]?.uri;
}

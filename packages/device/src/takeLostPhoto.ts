import { Directory, File, Paths } from 'expo-file-system';
import { discardFile } from './discardFile';
import type { Photo } from './pickPhoto';
import { smallJpeg } from './smallJpeg';

interface Taken {
  since: number;
  /** When the camera was next opened, for something else. */
  until: number;
}

/**
 * Returns the photo that the camera took in that time, although nobody waited for it any more: Android had ended the
 * app meanwhile. It is returned only once.
 */
export async function takeLostPhoto({ quality, ...taken }: Taken & { quality: number }): Promise<Photo | null> {
  const uri = firstPhoto(taken);
  if (!uri) return null;
  try {
    const { ImageManipulator } = await import('expo-image-manipulator');
    const drawing = ImageManipulator.manipulate(uri);
    const original = await drawing.renderAsync();
    // `drawing` and `original` both hold the whole picture, which may be half of a cheap phone's memory.
    drawing.release();
    return await smallJpeg(original, original, quality).finally(() => original.release());
  } catch {
    // The camera had not finished the photo.
    return null;
  } finally {
    discardFile(uri);
  }
}

/** The library's picker lets the camera write into this folder, and removes the file only if the app still runs. */
function firstPhoto({ since, until }: Taken): string | undefined {
  const folder = new Directory(Paths.cache, 'ImagePicker');
  if (!folder.exists) return undefined;
  const photos = folder.list().flatMap((file) => {
    const { size, modificationTime } = file instanceof File && /\.jpe?g$/i.test(file.uri) ? file.info() : {};
    const wasThen = size && modificationTime && modificationTime >= since && modificationTime < until;
    return wasThen ? [{ uri: file.uri, modificationTime }] : [];
  });
  return photos.sort((one, other) => one.modificationTime - other.modificationTime)[0]?.uri;
}

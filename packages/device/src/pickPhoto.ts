import { launchCameraAsync, launchImageLibraryAsync } from 'expo-image-picker';
import { discardFile } from './discardFile';
import { smallJpeg } from './smallJpeg';

export type PhotoSource = 'camera' | 'library';
export type Photo = { base64?: string; mimeType?: string };

/** Null when the user cancels. */
export async function pickPhoto({ source, quality }: { source: PhotoSource; quality: number }): Promise<Photo | null> {
  const open = source === 'camera' ? launchCameraAsync : launchImageLibraryAsync;
  // The picker gives the original file, and only we compress it, so the type is always right.
  const { assets } = await open({ mediaTypes: ['images'], quality: 1 });
  const original = assets?.[0];
  if (!original) return null;
  try {
    return await smallJpeg(original.uri, original, quality);
  } finally {
    discardFile(original.uri);
  }
}

import { launchImageLibraryAsync } from 'expo-image-picker';
import { Platform } from 'react-native';

/** A copy of the user's video: remove it by `discardFile(uri)` after use. */
export type VideoFile = { uri: string; fileName?: string; mimeType?: string; size?: number; seconds?: number };

/** The phone tells a length in milliseconds, the browser in seconds. */
const UNITS_IN_SECOND = Platform.OS === 'web' ? 1 : 1000;

/** Null when the user cancels. */
export async function pickVideoFile(): Promise<VideoFile | null> {
  const { assets } = await launchImageLibraryAsync({ mediaTypes: ['videos'], quality: 1 });
  const video = assets?.[0];
  if (!video) return null;
  const { uri, fileName, mimeType, fileSize, duration } = video;
  return {
    uri,
    fileName: fileName ?? undefined,
    mimeType,
    size: fileSize,
    seconds: duration ? duration / UNITS_IN_SECOND : undefined,
  };
}

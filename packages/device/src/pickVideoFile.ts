import { launchImageLibraryAsync } from 'expo-image-picker';

export type VideoFile = { uri: string; fileName?: string; mimeType?: string; size?: number };

/** Null when the user cancels. */
export async function pickVideoFile({ maxSeconds }: { maxSeconds: number }): Promise<VideoFile | null> {
  const { assets } = await launchImageLibraryAsync({
    mediaTypes: ['videos'],
    quality: 1,
    videoMaxDuration: maxSeconds,
  });
  const video = assets?.[0];
  if (!video) return null;
  const { uri, fileName, mimeType, fileSize } = video;
  return { uri, fileName: fileName ?? undefined, mimeType, size: fileSize };
}

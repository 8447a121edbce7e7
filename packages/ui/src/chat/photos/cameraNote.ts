import { type PickedImage, takeLostImage } from '../../media/pickImage';
import { captureChatStorage } from '../../offline/journal/captureChatStorage';

/**
 * Cheap phones end an app behind the open camera. The note says since when a chat's draft has been waiting for a photo,
 * so that the next run finds the photo in the camera's file.
 */
export function cameraNote(threadId: string) {
  const { storage, key, secure } = captureChatStorage(threadId);
  const name = `${key}:camera`;
  const remove = () => storage.removeItem(name).catch(() => undefined);
  return {
    async write(): Promise<void> {
      if (secure()) await storage.setItem(name, String(Date.now())).catch(() => undefined);
    },
    remove,
    async lostPhoto(): Promise<PickedImage | null> {
      const since = secure() ? await storage.getItem(name).catch(() => null) : null;
      if (since === null) return null;
      await remove();
      return takeLostImage(Number(since), { chatPhoto: true });
    },
  };
}

export type CameraNote = Pick<ReturnType<typeof cameraNote>, 'write' | 'remove'>;

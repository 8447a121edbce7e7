import type { PickedImage } from '@marevo/ui';
import type { SessionGuard } from '@marevo/ui/client';

const VALID_MS = 5 * 60_000;

let handed: { photo: PickedImage; isSameSession: SessionGuard; expires: number } | undefined;

/** Keeps a photo of the conversation for the next new listing. Only the last one is kept, and only in memory. */
export function handPhoto(photo: PickedImage, isSameSession: SessionGuard): void {
  handed = { photo, isSameSession, expires: Date.now() + VALID_MS };
}

/** Returns the kept photo for a new listing, and forgets it: the next listing gets none. */
export function takeHandedPhoto(): PickedImage | undefined {
  const taken = handed;
  handed = undefined;
  return taken?.isSameSession() && Date.now() < taken.expires ? taken.photo : undefined;
}

import type { PickedImage } from '@marevo/ui';
import { ApiError } from '@marevo/ui/client';

/** About 5 MB of picture data. */
const LONGEST_BASE64 = 7_000_000;

const READABLE_TYPES = ['image/jpeg', 'image/png', 'image/webp', 'image/gif'];

/** Why a picked photo can't be looked up; undefined when it can. */
export function photoProblem({ base64, mediaType }: PickedImage): string | undefined {
  if (base64.length > LONGEST_BASE64) return 'That photo is too large. Try a smaller photo.';
  if (!READABLE_TYPES.includes(mediaType)) return 'Try a JPEG, PNG, WebP or GIF photo.';
  return undefined;
}

/** What to tell when a photo could not be taken, chosen or looked up. */
export function photoFailure(error: unknown): string {
  const message = error instanceof Error ? error.message : '';
  if (/permission|allow (camera|storage) access/i.test(message)) {
    return 'Allow access to your camera or photos, or type the item name.';
  }
  const isRefused = error instanceof ApiError && error.status >= 400 && error.status < 500;
  return isRefused && /recognise|photo|image/i.test(message)
    ? 'I could not use that photo. Try a clear photo or type its name.'
    : 'Photo search could not finish. Try again or type the item name.';
}

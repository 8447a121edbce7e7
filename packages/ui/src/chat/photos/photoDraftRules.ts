import type { PickedImage } from '../../media/pickImage';

/** The most photos in one message. */
export const MAX_CHAT_PHOTOS = 4;

const CHAT_PHOTO_TYPES = ['image/jpeg', 'image/png'];

/** For all photos of a message together, as base64 texts. */
const MOST_CHARACTERS = 5 * 1024 * 1024;

export const tooManyPhotos = (limit: number) => `You can send up to ${limit} photos in one message.`;

/** Why a photo can't join the others; undefined when it can. */
export function photoProblem(photos: PickedImage[], added: PickedImage): string | undefined {
  if (!CHAT_PHOTO_TYPES.includes(added.mediaType)) return 'Only JPEG and PNG photos can be sent in a chat.';
  const characters = [...photos, added].reduce((sum, { base64 }) => sum + base64.length, 0);
  if (characters <= MOST_CHARACTERS) return undefined;
  return 'These photos are too large together. Remove a photo or choose a smaller one.';
}

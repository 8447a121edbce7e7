/*
 * Turns the base64 photos of a message into stored files and chat records, finds a photo again
 * among messages, and renews its link. Limits and types are checked before anything is stored.
 */
import type { ChatMessage, ChatPhoto } from '../../records/chatThread';
import { newId } from '../../records/newId';
import { photoType, storedFilesIn, storeFile } from '../../records/storedFile';
import { Content } from '../../server/answer';
import { record, text } from '../../server/fields';
import { Refusal } from '../../server/Refusal';
import type { World } from '../../server/World';

const MOST = 4;
/**
 * Counts base64 characters, not bytes. Four characters carry three bytes, so 5,242,880 characters
 * are about 3.9 million bytes of pictures, for all photos of a message together.
 */
const MOST_CHARACTERS = 5 * 1024 * 1024;

function typeOf(data: Buffer): string {
  const type = photoType(data);
  if (type) return type;
  throw new Refusal(422, 'Only JPEG and PNG photos can be sent in a chat.');
}

export function chatPhoto(world: World, data: Buffer): ChatPhoto {
  return { photo_id: newId('photo'), url: storeFile(world, new Content(typeOf(data), data)), taken_down: false };
}

/** Keeps the photos that came with a message, all or none. */
export function keepPhotos(world: World, sent: unknown): ChatPhoto[] {
  const texts = Array.isArray(sent) ? sent.map((one) => text(record(one).dataBase64)) : [];
  if (texts.length > MOST) throw new Refusal(422, `You can send up to ${MOST} photos in one message.`);
  if (texts.join('').length > MOST_CHARACTERS) throw new Refusal(413, 'These photos are too large together.');
  const files = texts.map((one) => Buffer.from(one, 'base64'));
  // Checks every file before the first is stored. Without this pass, a bad third photo would be
  // refused only after two had been kept.
  files.forEach(typeOf);
  return files.map((data) => chatPhoto(world, data));
}

/** The message that holds the photo, and the photo, if it can still be seen. */
export function findPhoto(messages: ChatMessage[], id: string | undefined) {
  for (const message of messages) {
    const photo = message.photos.find(({ photo_id, taken_down }) => photo_id === id && !taken_down);
    if (photo) return { message, photo };
  }
  throw new Refusal(404, 'This photo is no longer available.');
}

/** A new link to the same picture. */
export function renewLink(world: World, photo: ChatPhoto): ChatPhoto {
  // The last part of the link's path is the key of the stored file.
  const file = storedFilesIn(world).get(photo.url?.split('/').at(-1) ?? '');
  if (!file) throw new Refusal(404, 'This photo is no longer available.');
  // Changes the record that was passed in, so the message that holds it shows the new link from
  // now on.
  photo.url = storeFile(world, file);
  return photo;
}

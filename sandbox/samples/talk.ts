/*
 * Turns short lines of sample talk into chat messages, with times counted back from the clock of
 * the world.
 */
import { type ChatMessage, chatMessage } from '../records/chatThread';
import type { World } from '../server/World';
import { chatPhoto } from '../services/chat/chatPhotos';
import { picture } from './picture';

/**
 * The optional last entry is what picture() takes as its first argument.
 */
type Line = [from: string, minutesAgo: number, body: string, photo?: Parameters<typeof picture>[0]];

/** A conversation of the past, oldest line first. */
export function talk(world: World, lines: Line[]): ChatMessage[] {
  // The order is kept and not sorted by time, so the caller must put the largest minutesAgo first.
  // Minutes become negative seconds: 90 gives timeIn(-5400).
  return lines.map(([from, minutesAgo, body, photo]) =>
    chatMessage({
      from,
      body,
      createdAt: world.timeIn(-minutesAgo * 60),
      photos: photo ? [chatPhoto(world, picture(photo))] : [],
    }),
  );
}

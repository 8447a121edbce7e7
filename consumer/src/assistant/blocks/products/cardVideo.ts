/*
 * Turns the untyped video fields of an offer into records that the gallery can play. Entries that
 * fail the checks are dropped silently, so one bad entry doesn't cost the card its other videos.
 */
import { textOf } from '../../../records/assistant/blockFields';
import type { ProductVideoRecord } from '../../../records/goods/productVideo';
import type { ShopAssistantCard } from './ShopAssistantCard';

const MOST_VIDEOS = 20;

/** The video of a card. Null if its address is not safe, or if it is no video. */
export function cardVideo(entry: unknown): ProductVideoRecord | null {
  // A null or undefined entry becomes an empty object, which then fails the address check instead
  // of throwing.
  const { url, content_type, duration_seconds, thumbnail_url } = (entry ?? {}) as Record<string, unknown>;
  const [address, type, thumbnail] = [textOf(url), textOf(content_type), textOf(thumbnail_url)];
  if (!address.startsWith('https://') || !type.startsWith('video/')) return null;
  return {
    url: address,
    content_type: type,
    duration_seconds: typeof duration_seconds === 'number' ? duration_seconds : null,
    ...(thumbnail.startsWith('https://') && { thumbnail_url: thumbnail }),
  };
}

/**
 * A videos list takes precedence over the single video, even if it is empty. The limit applies
 * before the checks: of 25 entries the first 20 are examined, and if 3 of those fail, 17 remain.
 */
export const cardVideos = ({ videos, video }: ShopAssistantCard): ProductVideoRecord[] =>
  (Array.isArray(videos) ? videos : [video])
    .slice(0, MOST_VIDEOS)
    .map(cardVideo)
    .filter((one) => one !== null);

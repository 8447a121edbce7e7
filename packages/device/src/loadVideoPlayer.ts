import type { ComponentType } from 'react';
import type { VideoPlayerProps } from './VideoPlayer';

/** Loads the player on first use. Fails in an installed app that was built without it. */
export const loadVideoPlayer = async (): Promise<ComponentType<VideoPlayerProps>> =>
  (await import('./VideoPlayer')).VideoPlayer;

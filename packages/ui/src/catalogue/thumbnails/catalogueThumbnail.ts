import type { CatalogueThumbnailEntry } from '../CategoryPicturesContext';
import { THUMBNAIL_PICTURES } from './thumbnailPictures';

/** The picture that the app carries for a category, if it has one. */
export function catalogueThumbnail(slug: string): CatalogueThumbnailEntry | undefined {
  const picture = Object.hasOwn(THUMBNAIL_PICTURES, slug) ? THUMBNAIL_PICTURES[slug] : undefined;
  return picture && { source: picture(), defaultPath: `/category-images/nodes/${slug}.webp` };
}

// The pictures that the app carries for its categories. Much data: only feature sets that load on first use import it.
export { catalogueThumbnail } from './catalogueThumbnail';
export { THUMBNAIL_PICTURES } from './thumbnailPictures';

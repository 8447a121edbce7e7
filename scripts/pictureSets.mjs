import { GOODS_PICTURES } from './goodsPictures.mjs';
import { MOTORS_PHOTOS, PROPERTY_VISUALS, VERTICAL_ART, VERTICAL_PHOTOS } from './marketPictures.mjs';
import { THUMBNAILS } from './thumbnails.mjs';

/**
 * What `npm run thumbnails` draws, and where it goes. For a large set, it also writes the table by which the bundler
 * finds the pictures.
 */
export const PICTURE_SETS = [
  {
    pictures: THUMBNAILS,
    folder: 'packages/ui/assets/catalogue-thumbnails',
    type: 'jpg',
    table: { file: 'packages/ui/src/catalogue/thumbnails/thumbnailPictures.ts', name: 'THUMBNAIL_PICTURES' },
  },
  {
    pictures: PROPERTY_VISUALS,
    folder: 'packages/ui/assets/property-visuals',
    type: 'webp',
    table: {
      file: 'packages/ui/src/catalogue/propertyVisuals/propertyVisuals.ts',
      name: 'PROPERTY_VISUALS',
      keyOf: (name) => name.toUpperCase().replaceAll('-', '_'),
    },
  },
  { pictures: VERTICAL_PHOTOS, folder: 'consumer/src/assets/vertical-photos', type: 'jpg' },
  { pictures: VERTICAL_ART, folder: 'consumer/src/assets/vertical-art', type: 'png' },
  { pictures: MOTORS_PHOTOS, folder: 'consumer/src/assets/asset-discovery-photos', type: 'jpg' },
  // Twice as large, since the page of a product shows them as wide as the phone.
  { pictures: GOODS_PICTURES, folder: 'sandbox/pictures/goods', type: 'jpg', scale: 2 },
];

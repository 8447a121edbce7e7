/*
 * Finds the picture for a photo id in up to three places: the property visuals, the motors photos
 * bundled with the app, and then the shared catalogue of thumbnails. An id that none of them knows
 * gives undefined.
 */
import { lookUp } from '@marevo/ui';
import { PROPERTY_VISUALS } from '@marevo/ui/propertyVisuals';
import { catalogueThumbnail } from '@marevo/ui/thumbnails';
import type { ImageRequireSource, ImageSourcePropType } from 'react-native';

/**
 * The bundler resolves `require` only for literal paths, so a path can't be put together from the
 * id. The functions delay loading a picture until it is asked for.
 */
const MOTORS_PHOTOS: Record<string, () => ImageRequireSource> = {
  'motors-discovery-heavy-equipment': () =>
    require('../assets/asset-discovery-photos/motors-discovery-heavy-equipment.jpg'),
  'motors-discovery-motorcycle': () => require('../assets/asset-discovery-photos/motors-discovery-motorcycle.jpg'),
  'motors-discovery-tricycle': () => require('../assets/asset-discovery-photos/motors-discovery-tricycle.jpg'),
  'motors-discovery-other-vehicles': () =>
    require('../assets/asset-discovery-photos/motors-discovery-other-vehicles.jpg'),
};

/** The picture that stands for each group of property. */
export const PROPERTY_DISCOVERY_VISUALS: Record<string, string> = {
  'property--land-and-plots': 'RESIDENTIAL_PLOT',
  'land-and-plots--agricultural-land': 'AGRICULTURAL_LAND',
  'houses-and-apartments-for-sale--houses-for-sale': 'HOUSE',
  'houses-and-apartments-for-sale--apartments-for-sale': 'APARTMENT',
  'property--commercial-property': 'COMMERCIAL_BUILDING',
  'property-discovery-estates-developments': 'ESTATE',
};

/** The picture of a group of vehicles or property, by its `photoId`. */
export function assetGroupPhoto(photoId: string): ImageSourcePropType | undefined {
  // Property takes two steps: "property--land-and-plots" gives "RESIDENTIAL_PLOT", which is the
  // key into PROPERTY_VISUALS. An id with such a visual is not looked up among the motors photos.
  const visual = lookUp(PROPERTY_DISCOVERY_VISUALS, photoId);
  const own = visual ? PROPERTY_VISUALS[visual] : lookUp(MOTORS_PHOTOS, photoId);
  return own?.() ?? catalogueThumbnail(photoId)?.source;
}

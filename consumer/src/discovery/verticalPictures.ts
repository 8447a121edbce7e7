/*
 * Maps each marketplace to its pictures: photos with a background, and cut-out art for some. The
 * entries are functions, so a picture's module is loaded only when that picture is asked for.
 */
import { catalogueThumbnail } from '@marevo/ui/thumbnails';
import type { ImageRequireSource, ImageSourcePropType } from 'react-native';
import type { ConsumerVerticalKey } from '../verticals/consumerVerticalContract';

const VERTICAL_PHOTOS: Record<ConsumerVerticalKey, () => ImageSourcePropType | undefined> = {
  // Each path is written out in full because the bundler has to find it without running the code;
  // a path built from the key would not resolve.
  SHOP: () => require('../assets/vertical-photos/shop.jpg'),
  MARKET: () => require('../assets/vertical-photos/second-hand.jpg'),
  EATS: () => require('../assets/vertical-photos/eats.jpg'),
  MOTORS: () => require('../assets/vertical-photos/motors.jpg'),
  PROPERTY: () => require('../assets/vertical-photos/property.jpg'),
  BUILD: () => require('../assets/vertical-photos/build.jpg'),
  HEALTH: () => require('../assets/vertical-photos/health.jpg'),
  // Comes from the shared catalogue and may be undefined, so users of verticalPhoto must handle
  // having no picture.
  FARM: () => catalogueThumbnail('agricultural-supplies')?.source,
};

/** The picture of a marketplace, with a background of its own. */
export const verticalPhoto = (key: ConsumerVerticalKey): ImageSourcePropType | undefined => VERTICAL_PHOTOS[key]();

/** Pictures of marketplaces without a background, for any colour. The other marketplaces have an icon instead. */
export const VERTICAL_ART: Partial<Record<ConsumerVerticalKey, () => ImageRequireSource>> = {
  SHOP: () => require('../assets/vertical-art/shop.png'),
  MARKET: () => require('../assets/vertical-art/market.png'),
  EATS: () => require('../assets/vertical-art/eats.png'),
  MOTORS: () => require('../assets/vertical-art/motors.png'),
  PROPERTY: () => require('../assets/vertical-art/property.png'),
};

/*
 * Compares the pictures that the samples show with the files on disk, in both directions. SHOWN
 * collects the addresses once at load and NAMES reduces them to bare names. The first test looks
 * for names without a file, the second for goods files that nothing shows.
 */
import { existsSync, readdirSync } from 'node:fs';
import { dirname, parse } from 'node:path';
import { photoOf } from '../services/shopping/goods';
import { logoOf } from '../services/shopping/marketplace';
import { dishesOf } from '../services/shopping/meals';
import { photoOfDish } from '../services/shopping/menus';
import { photoOf as photoOfOffer } from '../services/wholesale/offers';
import { categoryPicture, goodsPicture } from './categoryPicture';
import { SHOPS, sampleProducts } from './goods';
import { GOODS_FACTS } from './goodsFacts';
import { formOptions } from './partnerOptions';
import { sampleRestaurants } from './restaurants';
import { TOLD_OF_GOODS } from './toldOfGoods';
import { sampleListings } from './usedGoods';
import { sampleVehicles } from './vehicles';
import { sampleWholesaleOffers } from './wholesaleGoods';

const SHOWN = new Set([
  ...sampleProducts().map(photoOf),
  ...sampleWholesaleOffers().map(photoOfOffer),
  ...sampleRestaurants().flatMap(dishesOf).map(photoOfDish),
  ...sampleListings().flatMap(({ photos }) => photos.map(({ url }) => url)),
  ...sampleVehicles().flatMap(({ media }) => media.map(({ storage_key }) => storage_key)),
  ...Object.values(GOODS_FACTS).flatMap(({ photos = [] }) => photos),
  ...SHOPS.map(logoOf),
  ...TOLD_OF_GOODS.flatMap(({ fields }) => (fields.banner_url ? [String(fields.banner_url)] : [])),
  ...formOptions().businessCategories.map(({ image_url }) => image_url),
]);
/**
 * Folder and ending are dropped because they differ between address and file:
 * /category-images/nodes/sugar.webp becomes sugar, which can be compared with sugar.jpg.
 */
const NAMES = [...SHOWN].map((address) => parse(address ?? '').name);

it('has each picture that goods, shops and groups show', () => {
  expect(NAMES.filter((name) => !existsSync(goodsPicture(name)) && !existsSync(categoryPicture(name)))).toEqual([]);
});

it('shows each picture that was drawn for goods', () => {
  // Only the folder is wanted here, and dirname drops the file name. LICENSE is the one file that
  // may lie there without being shown.
  const drawn = readdirSync(dirname(goodsPicture(''))).filter((file) => file !== 'LICENSE');
  expect(drawn.filter((file) => !NAMES.includes(parse(file).name))).toEqual([]);
});

/*
 * Checks that the packaged pictures cover the lists that are shown with them, so that a new entry
 * without a picture fails here.
 */
import { catalogueThumbnail } from '@marevo/ui/thumbnails';
import { verticalPhoto } from '../discovery/verticalPictures';
import { assetGroupPhoto, PROPERTY_DISCOVERY_VISUALS } from '../motorsProperty/assetGroupPhoto';
import { MOTOR_GROUPS } from '../motorsProperty/motorGroups';
import { PROPERTY_GROUPS } from '../motorsProperty/propertyWords';
import { HOME_VERTICAL_ORDER } from '../verticals/homeVerticalRows';
import { farmGroupThumbnail, farmProduceThumbnail } from './farm/farmThumbnails';
import { CATALOGUE_PREVIEW_ROWS } from './preview/cataloguePreviewRows';

// Filtering for what lacks a picture and comparing with an empty list makes a failure name the
// entries concerned.
it('has a picture for each group of vehicles and property, and for each marketplace', () => {
  const ids = [...MOTOR_GROUPS, ...PROPERTY_GROUPS].map(({ photoId }) => photoId);
  expect(ids.filter((id) => !assetGroupPhoto(id))).toEqual([]);
  expect(PROPERTY_GROUPS.filter(({ photoId }) => !PROPERTY_DISCOVERY_VISUALS[photoId])).toEqual([]);
  expect(HOME_VERTICAL_ORDER.filter((key) => !verticalPhoto(key))).toEqual([]);
  expect(assetGroupPhoto('boats')).toBeUndefined();
});

// The rows include categories of every depth, so a new one far down needs a picture as well.
it('has a picture for each category that it shows without a connection', () => {
  expect(CATALOGUE_PREVIEW_ROWS.filter(({ id }) => !catalogueThumbnail(id))).toEqual([]);
});

it('finds the picture of farm produce', () => {
  // The group of farm animals has the same picture as cattle. Its source may be anything except
  // null or undefined.
  const cattle = { source: expect.anything(), defaultPath: '/category-images/nodes/farm-produce--cattle.webp' };
  expect([farmProduceThumbnail('farm-produce:cattle'), farmGroupThumbnail('farm-animals')]).toEqual([cattle, cattle]);
  expect(['farm-produce:gold', 'farm-produce', 'rice', 'vehicles:cars'].map(farmProduceThumbnail)).toEqual(
    Array(4).fill(undefined),
  );
  expect(farmGroupThumbnail('farm-tools')).toBeUndefined();
});

import { lookUp } from '@marevo/ui';
import type { CatalogueThumbnailEntry } from '@marevo/ui/catalogue';
import { catalogueThumbnail } from '@marevo/ui/thumbnails';

/** The produce whose picture stands for a group. The other groups have the picture of a category. */
const FARM_GROUP_THUMBNAILS = {
  'farm-crops': 'farm-produce:maize',
  'farm-animals': 'farm-produce:cattle',
  'farm-poultry': 'farm-produce:chickens',
  'farm-fish': 'farm-produce:live-fish',
  'farm-eggs-milk': 'farm-produce:eggs',
  'farm-seeds': 'farm-produce:seedlings',
};

/** The picture of a produce, such as "farm-produce:cattle". */
export function farmProduceThumbnail(key: string): CatalogueThumbnailEntry | undefined {
  const [kind, produce] = key.split(':');
  return kind === 'farm-produce' ? catalogueThumbnail(`farm-produce--${produce}`) : undefined;
}

/** The id of the packaged picture that shows a group, if a produce stands for the group. */
export const farmGroupPictureId = (groupId: string): string | undefined =>
  lookUp(FARM_GROUP_THUMBNAILS, groupId)?.replace(':', '--');

export function farmGroupThumbnail(groupId: string): CatalogueThumbnailEntry | undefined {
  const produce = lookUp(FARM_GROUP_THUMBNAILS, groupId);
  return produce ? farmProduceThumbnail(produce) : undefined;
}

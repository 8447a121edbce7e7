import { lookUp } from '@marevo/ui';
import { BROWSE_EATS_PREVIEW } from '../../catalogue/browseEatsPreview';
import { BUILD_CATALOGUE_PREVIEW } from '../../catalogue/build/buildGroups';
import { FARM_CATALOGUE_PREVIEW, farmHomeVisual } from '../../catalogue/farm/farmCataloguePreview';
import { farmGroupPictureId } from '../../catalogue/farm/farmThumbnails';
import { HEALTH_CATALOGUE_PREVIEW, orderHealthGroups } from '../../catalogue/health/healthGroups';
import { previewTree } from '../../catalogue/preview/previewTree';
import type { CatalogueChannel, CatalogueNode } from '../../records/CatalogueTree';
import type { ConsumerVerticalKey } from '../../verticals/consumerVerticalContract';
import { assetNodes } from '../browseNodes/assetNodes';
import { type BrowseNode, goodsNodes } from '../browseNodes/browseNode';
import { foodNode } from './treeReads';

/** The categories that the server has sent, in the order of the reads. Undefined for a read that has brought none. */
type Trees = readonly (readonly CatalogueNode[] | undefined)[];

/** What a marketplace sells, by group. The built-in lists stand in for what the server has not sent. */
export const browseGroups = (vertical: ConsumerVerticalKey, trees: Trees): BrowseNode[] => GROUPS[vertical](trees);

const GROUPS: Record<ConsumerVerticalKey, (trees: Trees) => BrowseNode[]> = {
  SHOP: ([tree = previewTree('B2C')]) => goodsNodes(tree, 'GOODS'),
  MARKET: ([tree = previewTree('C2C')]) => goodsNodes(tree, 'USED'),
  HEALTH: ([tree = HEALTH_CATALOGUE_PREVIEW]) => goodsNodes(orderHealthGroups(tree), 'GOODS'),
  BUILD: ([tree = BUILD_CATALOGUE_PREVIEW]) => goodsNodes(tree, 'GOODS'),
  FARM: ([tree = FARM_CATALOGUE_PREVIEW.merchantCategories]) => withFarmGroups(goodsNodes(tree, 'GOODS')),
  EATS: ([types = BROWSE_EATS_PREVIEW.map(foodNode)]) => goodsNodes(types, 'MEAL'),
  MOTORS: ([shops = builtInParts('B2C'), people = builtInParts('C2C')]) => [
    ...assetNodes('MOTORS'),
    ...goodsNodes(shops, 'GOODS'),
    ...goodsNodes(people, 'USED'),
  ],
  PROPERTY: () => assetNodes('PROPERTY'),
};

/** All farm groups in their order, also those in which no merchant sells, and then what else there is. */
function withFarmGroups(nodes: readonly BrowseNode[]): BrowseNode[] {
  const { groups } = FARM_CATALOGUE_PREVIEW;
  const known = groups.map(
    (group): BrowseNode =>
      nodes.find(({ id }) => id === group.id) ?? {
        id: group.id,
        name: group.name,
        domain: 'GOODS',
        imageCategoryId: farmHomeVisual(group).photoId ?? farmGroupPictureId(group.id),
        children: [],
        farmGroup: group.id,
      },
  );
  return [...known, ...nodes.filter(({ id }) => groups.every((group) => group.id !== id))];
}

/** Shorter names than in the list of all categories. */
const MOTOR_PART_NAMES = {
  'automotive-motorcycle--car-parts': 'Car Parts',
  'automotive-motorcycle--motorcycle-boda-boda-parts': 'Motorcycle Parts',
  'automotive-motorcycle--truck-and-heavy-vehicle-parts': 'Truck Parts',
  'automotive-motorcycle--tyres-tubes': 'Tyres & Tubes',
  'automotive-motorcycle--motorcycle-accessories-helmets': 'Motorcycle Accessories & Helmets',
  'automotive-motorcycle--car-accessories': 'Car Accessories',
  'automotive-motorcycle--oils-lubricants': 'Oils & Lubricants',
  'automotive-motorcycle--car-care': 'Car Care',
  'automotive-motorcycle--bicycle-parts': 'Bicycle Parts',
};

const builtInParts = (channel: CatalogueChannel): CatalogueNode[] =>
  previewTree(channel, 'MOTORS').map((node) => ({ ...node, name: lookUp(MOTOR_PART_NAMES, node.id) ?? node.name }));

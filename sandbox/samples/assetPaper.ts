import type { AssetPaper } from '../records/assetListing';
import { storeFile } from '../records/storedFile';
import { Content } from '../server/answer';
import type { World } from '../server/World';
import { picture } from './picture';

/** A private paper of a listing, as Marevo has decided on it. */
export const assetPaper = (world: World, fields: Pick<AssetPaper, 'id' | 'category' | 'reviewState'>): AssetPaper => ({
  ...fields,
  revoked: false,
  url: storeFile(world, new Content('image/jpeg', picture('receipt'))),
});

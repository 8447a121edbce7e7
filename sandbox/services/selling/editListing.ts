import { newId } from '../../records/newId';
import { type PersonalListing, personalListing } from '../../records/personalListing';
import type { Shopper } from '../../records/shopper';
import { photoType, storeFile } from '../../records/storedFile';
import { Content } from '../../server/answer';
import type { Call } from '../../server/Family';
import { text } from '../../server/fields';
import { Refusal } from '../../server/Refusal';
import type { World } from '../../server/World';
import { changeListing, personalListingsIn } from '../secondHand/personalListings';
import { contentAfter, PHOTOS } from './listingContent';
import { ownListingView } from './ownListing';
import { feesOwed } from './sellerReturns';

const LARGEST_PHOTO = 7_000_000;
const NEEDED = ['title', 'description', 'categoryId', 'condition', 'price', 'originStationId'];

/** Changes an item. Marevo must check it anew before it goes on sale. */
export const editListing = (listing: PersonalListing, change: Partial<PersonalListing>) =>
  ownListingView(changeListing(listing, { ...change, assistedReview: undefined }));

/** Makes a draft. The same request sent again returns the first one. */
export function createListing({ world, body }: Call, { customerId }: Shopper) {
  const requestId = text(body.clientRequestId);
  if (!requestId) throw new Refusal(400, 'This item has no request id.');
  const earlier = personalListingsIn(world).find((one) => one.sellerId === customerId && one.requestId === requestId);
  if (earlier) return { ...ownListingView(earlier), recovered_request: true };
  if (feesOwed(world, customerId).length > 0) throw new Refusal(409, 'Pay the sale fee of your returned item first.');
  const missing = NEEDED.find((name) => !(name in body));
  if (missing) throw new Refusal(400, 'Fill in all details of the item.', { field: missing });
  const added = personalListing({ sellerId: customerId, state: 'DRAFT', requestId });
  Object.assign(added, contentAfter(added, body));
  personalListingsIn(world).unshift(added);
  return { ...ownListingView(added), recovered_request: false };
}

export function addPhoto(world: World, listing: PersonalListing, file: string) {
  if (listing.photos.length >= PHOTOS.most) throw new Refusal(409, `An item has up to ${PHOTOS.most} photos.`);
  if (file.length > LARGEST_PHOTO) throw new Refusal(413, 'Choose a smaller photo.');
  const data = Buffer.from(file, 'base64');
  const type = photoType(data);
  if (!type) throw new Refusal(422, 'Only JPEG and PNG photos can be added.');
  const photo = { photo_id: newId('photo'), url: storeFile(world, new Content(type, data)) };
  return editListing(listing, { photos: [...listing.photos, photo] });
}

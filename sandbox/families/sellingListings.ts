import type { ListingState, PersonalListing } from '../records/personalListing';
import { WARDS } from '../records/places';
import type { Shopper } from '../records/shopper';
import type { Call, Family, SignedIn } from '../server/Family';
import { text } from '../server/fields';
import { Refusal } from '../server/Refusal';
import { AskedEachTime } from '../server/requestKeys';
import { pageOf } from '../services/pageOf';
import { stationOf } from '../services/secondHand/market';
import { changeListing, personalListingsIn } from '../services/secondHand/personalListings';
import { addPhoto, createListing, editListing } from '../services/selling/editListing';
import { contentAfter, PHOTOS } from '../services/selling/listingContent';
import { needsAction, ownListing, ownListingRow, ownListingView } from '../services/selling/ownListing';
import { sellerRoutes } from '../services/selling/sellerProfile';
import { feesOwed } from '../services/selling/sellerReturns';
import { checkVersion } from '../services/version';

const PAGE = 20;

const EDITABLE: ListingState[] = ['DRAFT', 'ACTIVE', 'UNAVAILABLE', 'REJECTED'];
const UNPUBLISHED: ListingState[] = ['DRAFT', 'REJECTED'];
const REMOVABLE: ListingState[] = [...EDITABLE, 'PENDING_REVIEW', 'AWAITING_FEE_PAYMENT'];

function checkReady(listing: PersonalListing): void {
  if (listing.photos.length < PHOTOS.least) throw new Refusal(409, `Add at least ${PHOTOS.least} photos first.`);
  contentAfter(listing, {});
}

/** Sends an item to its check. Marevo has checked what an agent lists before, so it goes on sale at once. */
function submit(call: Call, seller: Shopper, { assistance }: SignedIn) {
  const listing = ownListing(call, seller, UNPUBLISHED);
  checkReady(listing);
  if (assistance && listing.assistedReview !== 'APPROVED') {
    throw new Refusal(409, 'Marevo Support has not approved this item yet.');
  }
  const isOwing = feesOwed(call.world, seller.customerId).length > 0;
  const state = isOwing ? 'AWAITING_FEE_PAYMENT' : assistance ? 'ACTIVE' : 'PENDING_REVIEW';
  return ownListingView(changeListing(listing, { state, rejectionReason: undefined }));
}

/** The listing whose pickup place is asked for. Agents are refused, since the seller's address is private. */
function ownPlaceOf(call: Call, seller: Shopper, { assistance }: SignedIn): PersonalListing {
  if (assistance) throw new Refusal(403, 'Only the customer can see and choose this place.');
  return ownListing(call, seller);
}

const pickupView = ({ pickupPlaceId }: PersonalListing, { places }: Shopper) => ({
  requiresReconfirmation: pickupPlaceId !== null && !places.some((one) => one.saved_location_id === pickupPlaceId),
  pickup: pickupPlaceId ? { savedLocationId: pickupPlaceId } : null,
});

/** A seller's own things, from the draft to the sale. */
export const family: Family = {
  base: '/consumer/selling/listings',
  signedIn: sellerRoutes({
    'GET /': ({ world, query }, { customerId }) => {
      const mine = personalListingsIn(world).filter(({ sellerId }) => sellerId === customerId);
      const shown = query.tab === 'ACTION' ? mine.filter(needsAction) : mine;
      const { page, next } = pageOf(shown, { after: query.beforeId, size: PAGE, key: ({ id }) => id });
      return {
        listings: page.map(ownListingRow),
        next_before_id: next ?? null,
        action_count: mine.filter(needsAction).length,
      };
    },
    'POST /': (call, seller) => new AskedEachTime(createListing(call, seller)),
    'GET /:listing': (call, seller) => ownListingView(ownListing(call, seller)),
    'PATCH /:listing': (call, seller) => {
      const listing = ownListing(call, seller, EDITABLE);
      checkVersion(listing, call.body.expectedVersion);
      return editListing(listing, contentAfter(listing, call.body));
    },
    'POST /:listing/photos': (call, seller) =>
      addPhoto(call.world, ownListing(call, seller, EDITABLE), text(call.body.file)),
    'DELETE /:listing/photos/:photo': (call, seller) => {
      const listing = ownListing(call, seller, EDITABLE);
      const photos = listing.photos.filter(({ photo_id }) => photo_id !== call.params.photo);
      if (photos.length === listing.photos.length) throw new Refusal(404, 'This photo is gone.');
      return editListing(listing, { photos });
    },

    'GET /:listing/direct-pickup': (call, seller, who) => pickupView(ownPlaceOf(call, seller, who), seller),
    'PUT /:listing/direct-pickup': (call, seller, who) => {
      const listing = ownPlaceOf(call, seller, who);
      checkVersion(listing, call.body.expectedVersion);
      const id = call.body.savedLocationId;
      const place = seller.places.find((one) => one.saved_location_id === id);
      if (id !== null && !place) throw new Refusal(404, 'This place is no longer saved.');
      const city = WARDS.find((ward) => ward.id === place?.ward_id)?.cityId;
      if (place && city !== stationOf(listing)?.cityId) {
        throw new Refusal(409, 'Choose a place in the city of your pickup point.');
      }
      return pickupView(changeListing(listing, { pickupPlaceId: place?.saved_location_id ?? null }), seller);
    },

    'POST /:listing/submit': submit,
    'POST /:listing/reactivate': (call, seller) => {
      const listing = ownListing(call, seller, ['UNAVAILABLE']);
      checkReady(listing);
      return ownListingView(changeListing(listing, { state: 'PENDING_REVIEW' }));
    },
    'POST /:listing/assisted-review': (call, seller, { assistance }) => {
      if (!assistance) throw new Refusal(403, 'Send this item to its check yourself.');
      const listing = ownListing(call, seller, [...UNPUBLISHED, 'UNAVAILABLE']);
      checkReady(listing);
      changeListing(listing, { state: 'DRAFT', assistedReview: 'WAITING', rejectionReason: undefined });
      return { requested: true };
    },
    'POST /:listing/confirm-available': (call, seller) =>
      ownListingView(changeListing(ownListing(call, seller, ['ACTIVE']), { needsConfirmation: false })),
    'POST /:listing/remove': (call, seller) =>
      ownListingView(
        changeListing(ownListing(call, seller, REMOVABLE), {
          state: 'REMOVED',
          removedReason: 'You removed this item.',
        }),
      ),
  }),
};

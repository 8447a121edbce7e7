import { assetDealsIn } from '../records/assetDeal';
import { assetListing } from '../records/assetListing';
import type { Shopper } from '../records/shopper';
import { KINDS } from '../samples/assetQuestions';
import type { Call, Family } from '../server/Family';
import { text } from '../server/fields';
import { Refusal } from '../server/Refusal';
import type { World } from '../server/World';
import { assetListingsIn, changeListing, listingOf } from '../services/assets/listings';
import { addPaper, addPhoto, removePhoto, requireEditable, saveAnswers } from '../services/assets/selling/editListing';
import { askForReview, submitListing } from '../services/assets/selling/offerForSale';
import { ownListing, ownListingView } from '../services/assets/selling/ownListing';
import { verticalOf } from '../services/assets/verticalOf';
import { customerRoutes, ownRoutes } from '../services/shopping/customerRoutes';
import { checkVersion } from '../services/version';

function createDraft({ world, body }: Call, { customerId, name }: Shopper) {
  const vertical = verticalOf(body.vertical);
  const kind = text(body.asset_kind);
  const relationship = text(body.relationship_to_owner);
  if (!text(body.request_key)) throw new Refusal(400, 'This draft has no request key.');
  if (!KINDS[vertical].includes(kind)) throw new Refusal(400, 'Choose what you are selling.');
  if (relationship !== 'OWNER' && relationship !== 'AUTHORISED_REPRESENTATIVE') {
    throw new Refusal(400, 'Say whether you own it.');
  }
  if (relationship !== 'OWNER' && !text(body.authority_statement))
    throw new Refusal(400, 'Say who allowed you to sell.');
  const title = kind.charAt(0) + kind.slice(1).toLowerCase().replaceAll('_', ' ');
  const seller = { id: customerId, name, channel: 'C2C', relationship, sellerType: text(body.seller_type) } as const;
  const draft = assetListing({ vertical, kind, seller, state: 'DRAFT', title });
  assetListingsIn(world).push(draft);
  return { listing_id: draft.id };
}

/** Papers of what the customer buys. */
const sharedPapers = (world: World, customerId: string) =>
  assetDealsIn(world)
    .filter(({ buyerId }) => buyerId === customerId)
    .map((deal) => listingOf(world, deal))
    .flatMap(({ vertical, papers }) => papers.filter(({ revoked }) => !revoked).map((paper) => ({ vertical, paper })));

/** What a customer sells: the listings, from the draft to the market, with photos and private papers. */
export const family: Family = {
  base: '/consumer/assets',
  signedIn: {
    ...customerRoutes({
      'GET /selling/listings': ({ world, query }, { customerId }) => {
        const vertical = verticalOf(query.vertical);
        const mine = assetListingsIn(world).filter((one) => one.seller.id === customerId && one.vertical === vertical);
        const from = Number(query.offset) || 0;
        const page = mine.reverse().slice(from, from + (Number(query.limit) || 20));
        return { listings: page.map((one) => ownListingView(one).listing), total: mine.length };
      },
      'POST /selling/listings': createDraft,
      'GET /selling/listings/:listing': ({ world, params }, { customerId }) =>
        ownListingView(ownListing(world, customerId, params.listing)),
      'PATCH /selling/listings/:listing': ({ world, params, body }, { customerId }) => {
        const listing = ownListing(world, customerId, params.listing);
        requireEditable(listing, body.expected_version);
        saveAnswers(listing, body);
        return ownListingView(listing);
      },

      'POST /selling/listings/:listing/media': ({ world, params, body }, { customerId }) => {
        const listing = ownListing(world, customerId, params.listing);
        requireEditable(listing, body.expected_version);
        addPhoto(world, listing, body);
      },
      'DELETE /selling/listings/:listing/media/:media': ({ world, params, body }, { customerId }) => {
        const listing = ownListing(world, customerId, params.listing);
        requireEditable(listing, body.expected_version);
        removePhoto(listing, params.media);
      },
      'GET /selling/listings/:listing/documents': ({ world, params }, { customerId }) => ({
        documents: ownListing(world, customerId, params.listing).papers.map(({ url: _private, ...paper }) => paper),
      }),
      'POST /selling/listings/:listing/documents': ({ world, params, body }, { customerId }) =>
        addPaper(world, ownListing(world, customerId, params.listing), body),

      'POST /selling/listings/:listing/submit': ({ world, params, body }, { customerId }, { assistance }) =>
        submitListing(ownListing(world, customerId, params.listing), body, assistance !== undefined),
      'POST /selling/listings/:listing/assisted-review': ({ world, params, body }, { customerId }, { assistance }) => {
        if (!assistance) throw new Refusal(403, 'Submit your listing yourself.');
        askForReview(ownListing(world, customerId, params.listing), body);
      },
      'POST /selling/listings/:listing/confirm-availability': ({ world, params, body }, { customerId }) => {
        const listing = ownListing(world, customerId, params.listing);
        checkVersion(listing, body.expected_version);
        if (!['ACTIVE', 'UNCONFIRMED'].includes(listing.state)) throw new Refusal(409, 'This listing is not on sale.');
        changeListing(listing, { state: 'ACTIVE', stale: '' });
      },
      'POST /selling/listings/:listing/withdraw': ({ world, params, body }, { customerId }) => {
        const listing = ownListing(world, customerId, params.listing);
        requireEditable(listing, body.expected_version);
        changeListing(listing, { state: 'WITHDRAWN' });
      },
    }),
    ...ownRoutes({
      'GET /shared-documents': ({ world, query }, { customerId }) => ({
        documents: sharedPapers(world, customerId)
          .filter(({ vertical }) => vertical === query.vertical)
          .map(({ paper: { id, category, reviewState } }) => ({
            grantId: `grant-${id}`,
            document_id: id,
            category,
            version: 1,
            review_state: reviewState,
          })),
      }),
      'GET /documents/:document/open': ({ world, params }, { customerId }) => {
        const found = sharedPapers(world, customerId).find(({ paper }) => paper.id === params.document);
        if (!found) throw new Refusal(404, 'This document is no longer shared with you.');
        return { url: found.paper.url };
      },
    }),
  },
};

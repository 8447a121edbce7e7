import { adCampaign } from '../records/adCampaign';
import type { Shopper } from '../records/shopper';
import { BOOSTS, HOME_PLACES, HOME_PRODUCT } from '../samples/adProducts';
import type { Call, Family } from '../server/Family';
import { record, text } from '../server/fields';
import { Refusal } from '../server/Refusal';
import { adCampaignsIn, campaignState, campaignView, ownCampaign, promotable } from '../services/adverts/campaigns';
import { checkHomeQuote, quoteHome } from '../services/adverts/homeQuote';
import { ugx } from '../services/money/ugx';
import { available } from '../services/money/wallet';
import { pageOf } from '../services/pageOf';
import { sellerWallet } from '../services/selling/earnings';
import { customerRoutes } from '../services/shopping/customerRoutes';

const ITEMS_PAGE = 5;
const ENDED = ['COMPLETED', 'CANCELLED', 'EXPIRED', 'REJECTED'];

const subjectTypeIn = (vertical: string) => (vertical === 'C2C' ? 'C2C_LISTING' : 'ASSET_LISTING');

/** What can be promoted on a place on Home, page by page. */
function itemsFor({ world, query }: Call, { customerId }: Shopper) {
  const wanted = text(query.q).toLowerCase();
  const found = promotable(world, text(query.vertical), customerId).filter(({ title }) =>
    title.toLowerCase().includes(wanted),
  );
  const { page, next } = pageOf(found, { after: query.cursor, size: ITEMS_PAGE, key: ({ id }) => id });
  return { items: page.map(({ id, title }) => ({ id, title })), nextCursor: next ?? null };
}

function options(call: Call, customer: Shopper) {
  const subjectType = subjectTypeIn(text(call.query.vertical));
  const balance = available(sellerWallet(call.world, customer.customerId));
  return {
    advertisingOn: true,
    noSubscription: 'There is no subscription.',
    wallet: { availableText: ugx(balance), explanation: 'It is paid from the money that was earned on Marevo.' },
    products: BOOSTS.map(({ packages, ...product }) => ({
      ...product,
      subjectTypes: [subjectType],
      options: [
        {
          billingModel: 'FIXED_DURATION',
          packages: packages.map((one) => ({
            ...one,
            policyId: `policy-${one.packageCode}`,
            priceText: ugx(one.price),
          })),
        },
      ],
    })),
    homePlacements: HOME_PLACES.map((place) => ({ ...place, productCode: HOME_PRODUCT, subjectType })),
    ...(call.query.homePlacement && itemsFor(call, customer)),
  };
}

/** The listing that a new campaign names, which must be the seller's own and on sale. */
function subjectOf({ world, body }: Call, { customerId }: Shopper): string {
  const vertical = text(body.vertical);
  const [subject] = Array.isArray(body.subjects) ? body.subjects.map(record) : [];
  const listing = promotable(world, vertical, customerId).find(({ id }) => id === subject?.subjectId);
  if (!listing || subject?.subjectType !== subjectTypeIn(vertical)) {
    throw new Refusal(409, 'Only your own items that are on sale can be promoted.');
  }
  return listing.id;
}

function termsOf({ world, body }: Call, customer: Shopper) {
  if (body.billingModel === 'CPC') {
    return { billingModel: 'CPC', durationDays: null, budget: checkHomeQuote(world, customer, body) } as const;
  }
  const product = BOOSTS.find(({ productCode }) => productCode === body.productCode);
  const chosen = product?.packages.find(({ packageCode }) => packageCode === body.packageCode);
  if (!chosen || body.billingModel !== 'FIXED_DURATION')
    throw new Refusal(400, 'Choose how long to promote your item.');
  return { billingModel: 'FIXED_DURATION', durationDays: chosen.durationDays, budget: chosen.price } as const;
}

/**
 * How sellers promote their listings. A repeated request makes a second draft, but only submitting one costs something.
 */
export const family: Family = {
  base: '/consumer/advertising',
  signedIn: customerRoutes({
    'GET /options': options,
    'GET /campaigns': ({ world, query }, { customerId }) => ({
      campaigns: adCampaignsIn(world)
        .filter(({ ownerId, vertical }) => ownerId === customerId && vertical === query.vertical)
        .map((one) => campaignView(world, one)),
    }),
    'POST /campaigns/quote': (call, customer) => {
      subjectOf(call, customer);
      return quoteHome(call.world, customer, call.body);
    },
    'POST /campaigns': (call, customer) => {
      const { world, body } = call;
      if (!text(body.name)) throw new Refusal(400, 'Name this campaign.', { field: 'name' });
      const created = adCampaign({
        ownerId: customer.customerId,
        vertical: text(body.vertical),
        listingId: subjectOf(call, customer),
        name: text(body.name),
        ...termsOf(call, customer),
      });
      adCampaignsIn(world).unshift(created);
      return campaignView(world, created);
    },
    'GET /campaigns/:campaign': ({ world, params }, customer) =>
      campaignView(world, ownCampaign(world, customer, params.campaign)),
    'POST /campaigns/:campaign/submit': ({ world, params }, customer) => {
      const campaign = ownCampaign(world, customer, params.campaign);
      if (campaign.state !== 'DRAFT') throw new Refusal(409, 'This promotion was submitted or ended before.');
      if (campaign.billingModel === 'CPC') campaign.state = 'PENDING_REVIEW';
      else {
        const wallet = sellerWallet(world, customer.customerId);
        if (available(wallet) < campaign.budget)
          throw new Refusal(409, 'Your money on Marevo does not cover this boost.');
        wallet.earned -= campaign.budget;
        Object.assign(campaign, { state: 'ACTIVE', startedAt: world.timeIn(0) });
      }
      return campaignView(world, campaign);
    },
    'POST /campaigns/:campaign/cancel': ({ world, params }, customer) => {
      const campaign = ownCampaign(world, customer, params.campaign);
      if (ENDED.includes(campaignState(world, campaign))) throw new Refusal(409, 'This promotion has ended.');
      campaign.state = 'CANCELLED';
      return campaignView(world, campaign);
    },
  }),
};

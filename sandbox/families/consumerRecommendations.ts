import type { Family } from '../server/Family';
import { Refusal } from '../server/Refusal';
import { pageOf } from '../services/pageOf';
import { customerRoutes } from '../services/shopping/customerRoutes';
import { discoveryOffers } from '../services/shopping/discoveryOffers';
import { canBeOrdered } from '../services/shopping/liveAnimals';
import { saleOf } from '../services/shopping/marketplace';

const PAGE = 10;

type Offer = ReturnType<typeof discoveryOffers>[number];

const kindOf = (offer: Offer) => ('categoryId' in offer ? offer.categoryId : offer.assetKind);

/** Each thing once, though several shops have it; first one of each kind, then a second one of each, and so on. */
function varied(offers: Offer[]): Offer[] {
  const titles = new Set<string>();
  const rounds: Offer[][] = [];
  for (const offer of offers) {
    if (titles.has(offer.title)) continue;
    titles.add(offer.title);
    const round = rounds.find((one) => one.every((other) => kindOf(other) !== kindOf(offer)));
    if (round) round.push(offer);
    else rounds.push([offer]);
  }
  return rounds.flat();
}

/** What a customer may like, and what the app tells of it. */
export const family: Family = {
  base: '/consumer/home/recommendations',
  signedIn: customerRoutes({
    'GET /': ({ world, query: { vertical = '', cursor } }, customer) => {
      const offered = discoveryOffers(world, vertical, customer).filter(
        (offer) => !('merchantProductId' in offer) || canBeOrdered(saleOf(world, offer.merchantProductId)),
      );
      const offers = varied(offered).map((offer) => ({
        ...offer,
        analyticsToken: `seen-${offer.id}`,
      }));
      const { page, next } = pageOf(offers, { after: cursor, size: PAGE, key: ({ id }) => id });
      return { vertical, items: page, next_cursor: next ?? null, personalized: true };
    },
    'POST /event': ({ body: { event, token } }) => {
      const isKnown = event === 'impression' || event === 'click';
      if (!isKnown || !token) throw new Refusal(400, 'Tell what was seen or tapped.');
    },
  }),
};

import { wholesaleOffersIn } from '../records/wholesaleOffer';
import type { Family } from '../server/Family';
import { shopRoutes } from '../services/wholesale/buyerRoutes';
import { goodsById, goodsOf, listingRow, offerTerms, saveOffer } from '../services/wholesale/sellerOffers';

const PAGE = 24;

/** What the platform takes of each price. */
const COMMISSION = { status: 'SET', rate: '0.125', rate_percent: '12.5' };

/** The goods of a shop, and on which terms it sells them wholesale. */
export const family: Family = {
  base: '',
  signedIn: {
    ...shopRoutes({
      'GET /seller/offers': ({ world, query }, { shopId }) => {
        const words = (query.q ?? '').trim().toLowerCase();
        const listings = goodsOf(world, shopId)
          .map((sale) => listingRow(world, sale))
          .filter(({ name, offer }) => {
            const isAsked = !query.filter || (query.filter === 'offered') === (offer !== null);
            return isAsked && name.toLowerCase().includes(words);
          });
        if (query.paged !== '1') return { listings };
        const start = Number(query.cursor ?? 0);
        const end = start + PAGE;
        return { listings: listings.slice(start, end), next_cursor: end < listings.length ? String(end) : null };
      },
      'PUT /offers/:id': ({ world, params, body }, { shopId }) =>
        offerTerms(saveOffer(world, goodsById(world, shopId, params.id), body)),
    }),
    ...shopRoutes(
      {
        'GET /products/:id/workspace': ({ world, params }, { shopId }) => {
          const sale = goodsById(world, shopId, params.id);
          return {
            offer: listingRow(world, sale).offer,
            canEdit: true,
            historyOnly: false,
            product: { archived_at: null, blocked_at: null, product: { name: sale.product.name } },
          };
        },
        'GET /products/:id/commission-rate': ({ world, params }, { shopId }) => {
          // Price requests name the goods by their wholesale offer.
          const isOffered = wholesaleOffersIn(world).some(
            (offer) => offer.shopId === shopId && `stock-${offer.id}` === params.id,
          );
          if (!isOffered) goodsById(world, shopId, params.id);
          return COMMISSION;
        },
        'GET /catalogue/:id/commission-rate': () => COMMISSION,
      },
      '/merchants',
    ),
  },
};

import { type ProductRequest, productRequest, productRequestsIn } from '../records/wish';
import { askedCategories } from '../samples/categories';
import type { Family } from '../server/Family';
import { text } from '../server/fields';
import { Refusal } from '../server/Refusal';
import type { World } from '../server/World';
import { customerRoutes } from '../services/shopping/customerRoutes';
import { missingChoice } from '../services/shopping/productPage';
import { putInCart } from '../services/shopping/putInCart';
import { isAccepted, offersTo, openOffer } from '../services/shopping/requestOffers';

const OPEN_DAYS = 7;

const categoryName = (id: string) => askedCategories().find(({ category_id }) => category_id === id)?.name;

function view(world: World, request: ProductRequest) {
  const accepted = isAccepted(request);
  const offers = offersTo(world, request).map(({ id, sale }) => {
    const { product, offer, shop } = sale;
    const problem = offer.stock < request.quantity ? 'The shop does not have that many.' : missingChoice(sale);
    return {
      offer_id: id,
      product_id: product.id,
      product_name: product.name,
      merchant_name: shop.name,
      merchant_verified: true,
      price: String(offer.price),
      condition_label: 'New',
      ready_in_hours: 1,
      status: request.answers.get(id) ?? (accepted ? 'CLOSED' : 'SUBMITTED'),
      message: 'We have it in the shop.',
      can_accept: !problem,
      cannot_accept_reason: problem ?? null,
    };
  });
  const isWaiting = offers.length === 0;
  return {
    request_id: request.id,
    product_name: request.name,
    status: request.cancelled ? 'CANCELLED' : accepted ? 'FULFILLED' : isWaiting ? 'MATCHING' : 'OFFERS_AVAILABLE',
    category_name: categoryName(request.categoryId),
    brand: request.brand,
    quantity: request.quantity,
    budget_max: request.budget,
    expires_at: new Date(request.madeAt + OPEN_DAYS * 86_400_000).toISOString(),
    description: request.description,
    offers,
    can_cancel: !request.cancelled && !accepted,
  };
}

/** What customers ask the shops to find, and what these offer. */
export const family: Family = {
  base: '/consumer',
  signedIn: customerRoutes({
    'GET /product-requests': ({ world }, { customerId }) => ({
      requests: productRequestsIn(world)
        .filter((request) => request.customerId === customerId)
        .map((request) => view(world, request))
        .reverse(),
    }),
    'POST /product-requests': ({ world, body }, { customerId }) => {
      const name = text(body.productName);
      const categoryId = text(body.categoryId);
      if (name.length < 3 || !categoryName(categoryId)) throw new Refusal(400, 'Name the product and its category.');
      const request = productRequest({
        customerId,
        name,
        categoryId,
        brand: text(body.brand) || null,
        description: text(body.description) || null,
        quantity: Number(body.quantity) || 1,
        budget: Number(body.budgetMax) || null,
        madeAt: world.now(),
      });
      productRequestsIn(world).push(request);
      return view(world, request);
    },
    'POST /product-requests/:request/cancel': ({ world, params }, { customerId }) => {
      const request = productRequestsIn(world).find(
        (one) => one.id === params.request && one.customerId === customerId,
      );
      if (!request || request.cancelled || isAccepted(request)) throw new Refusal(409, 'This request has ended.');
      request.cancelled = true;
    },
    'POST /product-request-offers/:offer/accept': ({ world, params }, { customerId }) => {
      const { request, offer } = openOffer(world, customerId, params.offer);
      // First the cart: an offer whose goods are refused stays open.
      putInCart(world, customerId, [{ offerId: offer.sale.offer.id, quantity: request.quantity }]);
      request.answers.set(offer.id, 'ACCEPTED');
    },
    'POST /product-request-offers/:offer/decline': ({ world, params }, { customerId }) => {
      const { request, offer } = openOffer(world, customerId, params.offer);
      request.answers.set(offer.id, 'DECLINED');
    },
  }),
};

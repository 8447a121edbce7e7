import type { PickupPoint } from '../records/pickupPoint';
import { sellingTree, usedCategoriesIn, usedCategoryPath } from '../samples/categories';
import { PICKUP_POINTS } from '../samples/pickupPoints';
import { questionsFor } from '../samples/sellingQuestions';
import type { Family } from '../server/Family';
import { text } from '../server/fields';
import { Refusal } from '../server/Refusal';
import { personalListingsIn } from '../services/secondHand/personalListings';
import { CONDITIONS, PHOTOS } from '../services/selling/listingContent';
import { FEE_PERCENT } from '../services/selling/sellerProfile';
import { customerRoutes } from '../services/shopping/customerRoutes';
import { pickupPointsNear } from '../services/shopping/pickupPoints';

const option = ({ id, name, address }: PickupPoint) => ({ station_id: id, name, address, operational: true });

const PHONE = 'smartphones--android-smartphones';

/** What a seller chooses from when listing a thing. */
export const family: Family = {
  base: '/consumer/selling',
  signedIn: customerRoutes({
    'GET /categories': () => ({
      tree: sellingTree(),
      conditions: CONDITIONS,
      photo_min: PHOTOS.least,
      photo_max: PHOTOS.most,
      platform_fee_percent: FEE_PERCENT,
      seller_delivery_subsidy_allowed: true,
    }),
    'GET /categories/:category/questions': ({ params: { category = '' } }) => {
      if (usedCategoriesIn(category)[0] !== category) throw new Refusal(404, 'Nothing is listed in this category.');
      return { category_id: category, questions: questionsFor(category) };
    },

    'GET /pudos': () => ({ options: PICKUP_POINTS.map(option) }),
    'GET /pudos/saved': ({ world }, { customerId }) => {
      const used = personalListingsIn(world).filter(({ sellerId }) => sellerId === customerId);
      return { options: PICKUP_POINTS.filter(({ id }) => used.some((one) => one.stationId === id)).map(option) };
    },
    'GET /pudos/nearest': ({ world, query }) => {
      const near = pickupPointsNear(world, Number(query.lat), Number(query.lng));
      const [point] = near.flatMap(({ station_id }) => PICKUP_POINTS.find(({ id }) => id === station_id) ?? []);
      return { nearest: point ? option(point) : null };
    },

    // Here, every photo shows the same.
    'POST /photo-suggestions': ({ body }) => {
      if (!text(body.file)) throw new Refusal(422, 'This photo is empty.');
      return {
        title: 'Android phone, black',
        description: 'Sample text: Black smartphone with a charger. The photo shows no damage.',
        category_id: PHONE,
        category_path: usedCategoryPath(PHONE).join(' › '),
      };
    },
  }),
};

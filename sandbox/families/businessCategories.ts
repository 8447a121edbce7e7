import { type BusinessCategories, businessCategories, businessCategoriesIn } from '../records/businessCategories';
import { rowsOf } from '../samples/categories';
import type { Family } from '../server/Family';
import { text } from '../server/fields';
import { Refusal } from '../server/Refusal';
import type { World } from '../server/World';
import { memberRoutes } from '../services/wholesale/buyerRoutes';

const CATEGORIES = [
  ...rowsOf('B2B', 'SHOP').map(([id, name]) => ({ id, name, vertical: 'SHOP', b2b: true, image_url: null })),
  ...rowsOf('B2C', 'BUILD').map(([id, name]) => ({ id, name, vertical: 'BUILD', b2b: false, image_url: null })),
];

function categoryById(id: unknown) {
  const category = CATEGORIES.find((one) => one.id === id);
  if (!category) throw new Refusal(404, 'This category does not exist.');
  return category;
}

function categoriesOf(world: World, businessId: string): BusinessCategories {
  const all = businessCategoriesIn(world);
  const known = all.get(businessId) ?? businessCategories();
  all.set(businessId, known);
  return known;
}

const defaultBuying = ({ selling }: BusinessCategories) =>
  [...selling].flatMap(([id, { status }]) => (status === 'APPROVED' && categoryById(id).b2b ? [id] : []));

const view = (one: BusinessCategories) => ({
  selling: [...one.selling].map(([id, fields]) => ({ category: categoryById(id), ...fields })),
  categories: CATEGORIES,
  motors: one.motors,
  property: one.property,
  sellingUnrestricted: false,
  buyingIsDefault: one.buying === null,
  buyingCategoryIds: one.buying ?? defaultBuying(one),
});

const ROLES = { motors: ['DEALER', 'BROKER'], property: ['AGENT', 'DEVELOPER'] };

const MAY_ASK = ['REJECTED', 'DENIED', 'WITHDRAWN', 'PENDING_REVIEW'];

/** Gives a category a new status, if it still has one of the statuses in `from`. */
function change(one: BusinessCategories, id: unknown, from: string[], status: string): void {
  const known = one.selling.get(categoryById(id).id);
  if (!known || !from.includes(known.status)) throw new Refusal(409, 'This is no longer possible. Check it again.');
  Object.assign(known, { status, reason: null });
}

/** The kinds of goods in which a business deals. Marevo's decision waits for a lever. */
export const family: Family = {
  base: '',
  signedIn: memberRoutes(
    {
      'GET /': ({ world }, { businessId }) => view(categoriesOf(world, businessId)),
      'POST /requests': ({ world, body }, { businessId }) => {
        const mine = categoriesOf(world, businessId);
        for (const activity of ['motors', 'property'] as const) {
          const roles = body[`${activity}Roles`];
          if (!Array.isArray(roles)) continue;
          const isKnown = roles.length > 0 && roles.every((role) => ROLES[activity].includes(role));
          if (!isKnown) throw new Refusal(400, 'Choose what you do.');
          mine[activity] = { status: 'PENDING', roles };
          return view(mine);
        }
        const { id } = categoryById(body.categoryId);
        if (mine.selling.has(id)) change(mine, id, MAY_ASK, 'PENDING');
        else mine.selling.set(id, { status: 'PENDING', hidden: false, reason: null });
        return view(mine);
      },
      'POST /withdraw': ({ world, body }, { businessId }) => {
        const mine = categoriesOf(world, businessId);
        change(mine, body.categoryId, ['PENDING', 'PENDING_REVIEW'], 'WITHDRAWN');
        return view(mine);
      },
      'POST /deactivation': ({ world, body }, { businessId }) => {
        const mine = categoriesOf(world, businessId);
        change(mine, body.categoryId, ['APPROVED'], 'WITHDRAWN');
        return view(mine);
      },
      'PUT /preferences': ({ world, body }, { businessId }) => {
        const mine = categoriesOf(world, businessId);
        const { id, b2b } = categoryById(body.categoryId);
        const isOn = body.on === true;
        if (text(body.purpose) === 'HIDDEN') {
          const known = mine.selling.get(id);
          if (!known) throw new Refusal(404, 'You do not sell such goods.');
          known.hidden = isOn;
        } else {
          if (!b2b) throw new Refusal(422, 'These goods are not sold wholesale.');
          const others = (mine.buying ?? defaultBuying(mine)).filter((one) => one !== id);
          mine.buying = isOn ? [...others, id] : others;
        }
        return view(mine);
      },
    },
    '/merchants/me/business-categories',
  ),
};

import type { Family } from '../server/Family';
import { record, text } from '../server/fields';
import { Refusal } from '../server/Refusal';
import { AskedEachTime } from '../server/requestKeys';
import { stateOf, type World } from '../server/World';
import { plan } from '../services/wholesale/bulkChanges';
import { shopRoutes } from '../services/wholesale/buyerRoutes';
import { money } from '../services/wholesale/offers';
import { collectionPage, listed } from '../services/wholesale/sellerCollection';

const MOST_ITEMS = 2000;
const COMMISSION_PERCENT = 12.5;

/** A change that was previewed. Once it is made, its answer is kept for a repeated request. */
interface Operation {
  shopId: string;
  list: string;
  action: unknown;
  value: unknown;
  /** What the seller saw of each product. A product that has changed since is left as it is. */
  seen: Map<string, string | null>;
  done?: { key: string; answer: object };
}

const operationsIn = stateOf<Map<string, Operation>>(() => new Map());

const commissionOn = (price: string | null) => {
  const commission = (Number(price) * COMMISSION_PERCENT) / 100;
  return {
    rate_percent: String(COMMISSION_PERCENT),
    commission: money(commission),
    proceeds: money(Number(price) - commission),
  };
};

function preview(world: World, shopId: string, list: string, body: Record<string, unknown>) {
  const { action, value, ids } = body;
  const matching = record(body.matching) as Record<string, string | null>;
  const wanted = Array.isArray(ids) ? new Set(ids) : undefined;
  const chosen = listed(world, shopId, list, matching).filter(({ offer }) => wanted?.has(offer.id) ?? true);
  if (chosen.length === 0 || chosen.length > MOST_ITEMS) throw new Refusal(422, 'Choose between 1 and 2,000 items.');
  const items = chosen.map((one) => {
    const { write, ...change } = plan(one, list, action, value);
    const hasPrice = text(action).includes('PRICE') && change.eligible;
    return {
      id: one.offer.id,
      name: one.product.name,
      ...change,
      commission: hasPrice ? commissionOn(change.after) : null,
    };
  });
  const operationId = `bulk-${operationsIn(world).size + 1}`;
  const eligible = items.filter((item) => item.eligible);
  const seen = new Map(eligible.map(({ id, before }) => [id, before]));
  operationsIn(world).set(operationId, { shopId, list, action, value, seen });
  return {
    operationId,
    action,
    summary: {
      eligible: eligible.length,
      blocked: items.length - eligible.length,
      withWarnings: items.filter(({ warnings }) => warnings.length > 0).length,
    },
    items,
  };
}

function apply(world: World, shopId: string, body: Record<string, unknown>) {
  const operation = operationsIn(world).get(text(body.operationId));
  const key = text(body.idempotencyKey);
  if (!operation || operation.shopId !== shopId || !key) throw new Refusal(404, 'Preview this change again.');
  if (operation.done && operation.done.key !== key) throw new Refusal(409, 'This change was already made.');
  if (operation.done) return { ...operation.done.answer, replayed: true };

  const { list, action, value, seen } = operation;
  const results = listed(world, shopId, list, {})
    .filter(({ offer }) => seen.has(offer.id))
    .map((one) => {
      const { before, write } = plan(one, list, action, value);
      const isAsSeen = before === seen.get(one.offer.id);
      if (isAsSeen) write();
      const outcome = isAsSeen ? 'SUCCESS' : 'CONFLICT';
      return { id: one.offer.id, name: one.product.name, outcome, reason: isAsSeen ? null : 'It has just changed.' };
    });
  const succeeded = results.filter(({ outcome }) => outcome === 'SUCCESS').length;
  const conflicts = results.length - succeeded;
  const answer = {
    complete: conflicts === 0,
    replayed: false,
    summary: { succeeded, skipped: 0, conflicts, failed: 0 },
    results,
  };
  operation.done = { key, answer };
  return answer;
}

/** The lists in which a shop looks through its goods and changes many at once: "STORE" and "OFFERS". */
export const family: Family = {
  base: '',
  signedIn: shopRoutes({
    'GET /seller/collection/:list': ({ world, params, query }, { shopId }) =>
      collectionPage(world, shopId, text(params.list), query),
    'POST /seller/collection/:list/preview': ({ world, params, body }, { shopId }) =>
      preview(world, shopId, text(params.list), body),
    'POST /seller/collection/:list/apply': ({ world, body }, { shopId }) =>
      new AskedEachTime(apply(world, shopId, body)),
  }),
};

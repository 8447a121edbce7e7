import {
  type InstalmentAgreement,
  type InstalmentTerms,
  instalmentAgreementsIn,
  instalmentTermsIn,
} from '../records/instalmentAgreement';
import type { Family } from '../server/Family';
import { Refusal } from '../server/Refusal';
import type { World } from '../server/World';
import { memberRoutes } from '../services/wholesale/buyerRoutes';
import { money } from '../services/wholesale/offers';
import { goodsTotal, orderFor, requireState } from '../services/wholesale/orders';

const PAGE = 20;
const LISTED = 3;

function termsOf(world: World, businessId: string): InstalmentTerms {
  const all = instalmentTermsIn(world);
  const known = all.get(businessId);
  if (known) return known;
  const terms = { enabled: true, initialBps: 3000, completionDays: 60, version: 1, excluded: new Map() };
  all.set(businessId, terms);
  return terms;
}

function requireVersion(version: number, expected: unknown): void {
  if (version !== expected) throw new Refusal(409, 'This has changed. Check it again.');
}

const exclusionOf = ({ excluded }: InstalmentTerms, kind = '', id = '') =>
  excluded.get(`${kind} ${id}`) ?? { excluded: false, version: 1 };

const agreementView = (one: InstalmentAgreement) => ({
  id: one.id,
  version: one.version,
  state: one.state,
  stockProblem: one.stockProblem,
  items: one.items.slice(0, LISTED),
  itemCount: one.items.length,
  total: one.total,
  paid: one.paid,
  remaining: money(Number(one.total) - Number(one.paid)),
  deadline: one.deadline,
  activatedAt: one.activatedAt,
  reservations: one.reservations.slice(0, LISTED),
  reservationCount: one.reservations.length,
  canManage: one.side === 'seller',
  purchaseOrderId: one.purchaseOrderId,
  orderId: one.orderId,
});

function manage(world: World, businessId: string, id: unknown, expected: unknown): InstalmentAgreement {
  const agreement = instalmentAgreementsIn(world).find((one) => one.id === id && one.businessId === businessId);
  if (!agreement) throw new Refusal(404, 'This agreement does not exist.');
  if (agreement.side !== 'seller') throw new Refusal(403, 'Only the shop can change this.');
  requireVersion(agreement.version, expected);
  return agreement;
}

/** Selling and buying bit by bit. Nobody pays here. */
export const family: Family = {
  base: '',
  signedIn: memberRoutes(
    {
      'GET /settings': ({ world }, { businessId }) => {
        const terms = termsOf(world, businessId);
        return {
          instalment_enabled: terms.enabled,
          instalment_initial_bps: terms.initialBps,
          instalment_completion_days: terms.completionDays,
          instalment_settings_version: terms.version,
        };
      },
      'PUT /settings': ({ world, body }, { businessId }) => {
        const terms = termsOf(world, businessId);
        const { enabled, initialBps, completionDays, expectedVersion } = body;
        requireVersion(terms.version, expectedVersion);
        const isWhole = (value: unknown, most: number) =>
          Number.isSafeInteger(value) && Number(value) >= 0 && Number(value) <= most;
        if (!isWhole(initialBps, 10_000) || !(completionDays === null || isWhole(completionDays, 365))) {
          throw new Refusal(422, 'Check the first payment and the days.');
        }
        Object.assign(terms, { enabled: enabled === true, initialBps, completionDays, version: terms.version + 1 });
      },
      'GET /listings/:kind/:id': ({ world, params }, { businessId }) => {
        const { excluded, version } = exclusionOf(termsOf(world, businessId), params.kind, params.id);
        return { instalment_excluded: excluded, instalment_exclusion_version: version };
      },
      'PUT /listings/:kind/:id': ({ world, params, body }, { businessId }) => {
        const terms = termsOf(world, businessId);
        const { version } = exclusionOf(terms, params.kind, params.id);
        requireVersion(version, body.expectedVersion);
        const next = { excluded: body.excluded === true, version: version + 1 };
        terms.excluded.set(`${params.kind} ${params.id}`, next);
      },

      'GET /wholesale-preview/:id': ({ world, params }, { businessId }) => {
        const order = orderFor(world, businessId, params.id);
        requireState(order, 'AWAITING_PAYMENT');
        const total = goodsTotal(world, order);
        return { groups: [{ total: money(total), initialMinimum: money(total * 0.3), completionDays: 60 }] };
      },

      'GET /agreements': ({ world, query }, { businessId }) => {
        const mine = instalmentAgreementsIn(world).filter(
          (one) => one.businessId === businessId && one.side === (query.side === 'buyer' ? 'buyer' : 'seller'),
        );
        const start = Number(query.after ?? 0);
        const end = start + PAGE;
        return { agreements: mine.slice(start, end).map(agreementView), next: end < mine.length ? String(end) : null };
      },
      'POST /agreements/:id/extend': ({ world, params, body }, { businessId }) => {
        const agreement = manage(world, businessId, params.id, body.expectedVersion);
        const until = Number(body.deadlineAt);
        if (!(until > Date.parse(agreement.deadline ?? '')) || until <= world.now()) {
          throw new Refusal(422, 'Choose a later day.');
        }
        agreement.deadline = new Date(until).toISOString();
        agreement.version += 1;
      },
      'POST /agreements/:id/stock-problem': ({ world, params, body }, { businessId }) => {
        const agreement = manage(world, businessId, params.id, body.expectedVersion);
        agreement.stockProblem = true;
        agreement.version += 1;
      },
    },
    '/merchants/instalments',
  ),
};

import {
  type BuyingBook,
  type BuyingRequest,
  buyingBookOf,
  buyingRequest,
  type SavedGoods,
} from '../records/buyingRequest';
import type { Call, Family } from '../server/Family';
import { text } from '../server/fields';
import { Refusal } from '../server/Refusal';
import { PICKUP_POINT } from '../services/business/businessOrderView';
import { businessRoutes, type Membership } from '../services/business/businessRoutes';
import { monthNow } from '../services/business/monthRecords';
import { orderFromSuppliers } from '../services/business/orderFromSuppliers';
import { savedGoods } from '../services/business/savedGoods';
import { canAuthorize, checkLimits, reservedIn, spendingScopes } from '../services/business/spending';
import { checkVersion } from '../services/version';

const MOST = 1_000_000_000_000;

const READERS = [
  'purchasing.request',
  'purchasing.place',
  'purchasing.view',
  'purchasing.approve',
  'finance.view',
  'finance.budgets',
  'audit.view',
];
const BUDGET_READERS = ['purchasing.approve', 'finance.view', 'finance.budgets'];

const bookOf = ({ world }: Call, { business }: Membership) => buyingBookOf(world, business.id);

const money = (amount: number) => amount.toFixed(2);

function amountOf(value: unknown): number {
  if (Number.isSafeInteger(value) && Number(value) > 0 && Number(value) <= MOST) return Number(value);
  throw new Refusal(400, 'Enter an amount in whole shillings.');
}

const canCancel = ({ status, memberId }: BuyingRequest, { member, may }: Membership) =>
  ['REQUESTED', 'AUTHORIZED'].includes(status) && (memberId === member.id || may('purchasing.approve'));

function view(book: BuyingBook, request: BuyingRequest, who: Membership) {
  const { goods, memberId, ...rest } = request;
  const own = memberId === who.member.id;
  return {
    ...rest,
    sourceKind: goods?.kind ?? 'MANUAL',
    sourceId: goods?.id ?? null,
    sourceSnapshot: goods ? { ...goods, title: goods.label } : {},
    own,
    requester: who.business.members.find(({ id }) => id === memberId)?.name,
    canAuthorize: canAuthorize(book, request, who),
    canReject: request.status === 'REQUESTED' && !own && who.may('purchasing.approve'),
    canCancel: canCancel(request, who),
    canCheckGoods: goods !== undefined && request.status === 'AUTHORIZED' && who.may('purchasing.place'),
    transactionEnabled: true,
  };
}

/** Suppliers bring what a business buys to its pickup point, and ask nothing for the delivery. */
const suppliersBring = ({ goodsTotal }: SavedGoods): BuyingRequest['deliveryPlan'] => ({
  destination: PICKUP_POINT,
  mode: 'WHOLESALER_FREE_DELIVERY',
  total: goodsTotal,
});

type Change = (request: BuyingRequest, call: Call, who: Membership) => object | undefined;

/** A route that changes a request, unless it has changed since the member read it. */
const change = (duties: string[], work: Change) => ({
  duties,
  work: (call: Call, who: Membership) => {
    const request = bookOf(call, who).requests.find(({ id }) => id === call.params.request);
    if (!request) throw new Refusal(404, 'This request does not exist.');
    checkVersion(request, call.body.version);
    const answer = work(request, call, who);
    if (answer) return answer;
    request.version += 1;
    return {};
  },
});

const decide: Change = (request, call, who) => {
  const book = bookOf(call, who);
  const { action } = call.body;
  if (action === 'AUTHORIZE') {
    if (!canAuthorize(book, request, who)) throw new Refusal(403, 'Somebody else must approve this.');
    checkLimits(book, request);
    request.status = 'AUTHORIZED';
    if (request.goods) request.deliveryPlan = suppliersBring(request.goods);
  } else if (action === 'REJECT' && request.status === 'REQUESTED' && who.may('purchasing.approve')) {
    request.status = 'REJECTED';
  } else if (action === 'CANCEL' && canCancel(request, who)) {
    request.status = 'CANCELLED';
    request.deliveryPlan = undefined;
  } else {
    throw new Refusal(409, 'This can’t be decided now.');
  }
  return undefined;
};

/** The people of a business ask for its money, and allow each other to spend it. Nothing is paid here. */
export const family: Family = {
  base: '/consumer/businesses/:business/buying',
  signedIn: businessRoutes({
    'GET /': {
      duties: READERS,
      work: (call, who) => {
        const book = bookOf(call, who);
        const canSeeBudget = BUDGET_READERS.some(who.may);
        return {
          canRequest: who.may('purchasing.request'),
          canSeeBudget,
          canSetRules: who.may('finance.budgets'),
          selfLimit: book.selfLimit,
          policyVersion: book.version,
          month: monthNow(call.world),
          sources: savedGoods(call.world, who.business.id).map(({ kind, id, label }) => ({ kind, id, label })),
          scopes: spendingScopes(who.business),
          budgets: canSeeBudget
            ? [...book.limits].map(([scope, { limit, version }]) => ({
                scope,
                limit: money(limit),
                reserved: money(reservedIn(book, scope)),
                version,
              }))
            : [],
          requests: book.requests.slice(0, 200).map((request) => view(book, request, who)),
        };
      },
    },
    'POST /requests': {
      duties: ['purchasing.request'],
      work: (call, who) => {
        const { world, body } = call;
        const { id: memberId, departmentId } = who.member;
        const goods = savedGoods(world, who.business.id).find(
          ({ kind, id }) => kind === body.sourceKind && id === body.sourceId,
        );
        if (!text(body.title)) throw new Refusal(400, 'Write what you need.');
        if (!goods && body.sourceKind !== 'MANUAL') throw new Refusal(409, 'What you chose is not saved any more.');
        const amount = amountOf(body.amount);
        if (goods && amount < Number(goods.goodsTotal)) {
          const cost = Number(goods.goodsTotal).toLocaleString('en-US');
          throw new Refusal(409, `These goods cost UGX ${cost}. Ask for at least as much.`);
        }
        bookOf(call, who).requests.unshift(
          buyingRequest({ title: text(body.title), amount, goods, memberId, departmentId }),
        );
        return {};
      },
    },
    'POST /requests/:request': change(READERS, decide),
    'POST /requests/:request/check-goods': change(['purchasing.place'], ({ id, amount, goods }) => {
      if (!goods) throw new Refusal(409, 'Choose the goods first.');
      const { goodsTotal } = goods;
      return { id, orderCreated: false, goodsTotal, remainingForDelivery: money(amount - Number(goodsTotal)) };
    }),
    'POST /requests/:request/submit': change(['purchasing.place'], (request, { world }, { business }) => {
      if (request.status !== 'AUTHORIZED' || !request.deliveryPlan) throw new Refusal(409, 'This can’t be sent now.');
      if (request.goods) orderFromSuppliers(world, business.id, request.goods);
      request.status = 'ORDER_SUBMITTED';
      return undefined;
    }),
    'POST /requests/:request/delivery': change(['purchasing.place'], (request, { body }) => {
      request.deliveryPlan = {
        destination: { label: text(body.stationId), address: '' },
        mode: text(body.mode),
        total: request.goods?.goodsTotal ?? money(request.amount),
      };
      return undefined;
    }),
    'POST /rules': {
      duties: ['finance.budgets'],
      work: (call, who) => {
        const book = bookOf(call, who);
        checkVersion(book, call.body.version);
        book.selfLimit = call.body.selfLimit === null ? null : amountOf(call.body.selfLimit);
        book.version += 1;
        return {};
      },
    },
    'POST /budgets': {
      duties: ['finance.budgets'],
      work: (call, who) => {
        const { limits } = bookOf(call, who);
        const { scope, month, limit, version } = call.body;
        const name = spendingScopes(who.business).find(({ key }) => key === scope)?.key;
        if (!name || month !== monthNow(call.world)) throw new Refusal(409, 'This has changed. Check it again.');
        const known = limits.get(name);
        checkVersion({ version: known?.version ?? null }, version);
        limits.set(name, { limit: amountOf(limit), version: (known?.version ?? 0) + 1 });
        return {};
      },
    },
  }),
};

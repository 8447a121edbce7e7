import type { BusinessAccount } from '../../records/businessAccount';
import type { BuyingBook, BuyingRequest } from '../../records/buyingRequest';
import { Refusal } from '../../server/Refusal';
import type { Membership } from './businessRoutes';

const WHOLE = 'BUSINESS';

/** What a limit can be for: all that a business spends, or what one of its departments does. */
export const spendingScopes = ({ units }: BusinessAccount) => [
  { key: WHOLE, label: 'Whole business' },
  ...units
    .filter(({ kind, active }) => kind === 'DEPARTMENT' && active)
    .map(({ id, name }) => ({ key: `UNIT:${id}`, label: name })),
];

const counts = (scope: string, { departmentId }: BuyingRequest) => scope === WHOLE || scope === `UNIT:${departmentId}`;

/** The money of all approved requests, whether their goods are ordered yet or not. */
export const reservedIn = ({ requests }: BuyingBook, scope = WHOLE): number =>
  requests
    .filter((one) => (one.status === 'AUTHORIZED' || one.status === 'ORDER_SUBMITTED') && counts(scope, one))
    .reduce((sum, { amount }) => sum + amount, 0);

/** Refuses a request for more than is left of a limit. */
export function checkLimits(book: BuyingBook, request: BuyingRequest): void {
  for (const [scope, { limit }] of book.limits) {
    if (!counts(scope, request) || reservedIn(book, scope) + request.amount <= limit) continue;
    const spender = scope === WHOLE ? 'the business' : 'this department';
    throw new Refusal(409, `This is more than ${spender} may still spend this month.`);
  }
}

/**
 * Whether this member may approve a request. Nobody approves their own, except for small amounts if they may place
 * orders.
 */
export const canAuthorize = (
  { selfLimit }: BuyingBook,
  { status, memberId, amount }: BuyingRequest,
  who: Membership,
) => {
  if (status !== 'REQUESTED') return false;
  if (memberId !== who.member.id) return who.may('purchasing.approve');
  return who.may('purchasing.place') && selfLimit !== null && amount <= selfLimit;
};

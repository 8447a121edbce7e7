import { DECIDE_AGAIN, type RecordWrite, type SentForm } from '@marevo/ui/writes';
import { deactivateCategory, preferCategory, requestCategory, withdrawCategory } from '../api/calls/businessCategories';
import type { BusinessCategoriesView } from '../records/BusinessCategories';
import type { ActivityName } from './activities';
import { isHidden, mayBeAskedFor, sellingStatus } from './categoryStatus';

type View = BusinessCategoriesView;

/** One change of what a business sells and buys. `isDone` finds it in the answer of a later read. */
export type CategoryChange = Pick<
  RecordWrite<View, View>,
  'name' | 'sends' | 'form' | 'send' | 'isDone' | 'isAsSeen' | 'changedText'
>;

/** Names a change of one category, to tell which is on its way and which is done. */
export const changeOf = (what: 'add' | 'withdraw' | 'stop' | 'hide' | 'buy', id: string) => `${what} ${id}`;

/** Changes whether goods of a category may be sold. The change holds only for the state that the member saw. */
const sale = (view: View, id: string, change: Omit<CategoryChange, 'isAsSeen'>): CategoryChange => ({
  ...change,
  isAsSeen: (now) => sellingStatus(now, id) === sellingStatus(view, id),
  changedText: DECIDE_AGAIN,
});

export const askToSell = (view: View, id: string) =>
  sale(view, id, {
    name: changeOf('add', id),
    sends: id,
    send: () => requestCategory({ categoryId: id }),
    isDone: (now) => isAskedFor(sellingStatus(now, id), sellingStatus(view, id)),
  });

/**
 * A request for a category that is not open yet waits as "PENDING_REVIEW", and may be repeated there: it has arrived
 * only if that state is new.
 */
const isAskedFor = (status: string, before: string) =>
  !mayBeAskedFor(status) || (status === 'PENDING_REVIEW' && before !== status);

export const takeBackChoice = (view: View, id: string) =>
  sale(view, id, {
    name: changeOf('withdraw', id),
    sends: id,
    send: () => withdrawCategory(id),
    isDone: (now) => sellingStatus(now, id) !== 'PENDING_REVIEW',
  });

export const stopSelling = (view: View, id: string) =>
  sale(view, id, {
    name: changeOf('stop', id),
    sends: id,
    send: () => deactivateCategory(id),
    isDone: (now) => sellingStatus(now, id) !== 'APPROVED',
  });

export const hideInStore = (id: string, on: boolean): CategoryChange => ({
  name: changeOf('hide', id),
  sends: on,
  send: () => preferCategory({ categoryId: id, purpose: 'HIDDEN', on }),
  isDone: (now) => isHidden(now, id) === on,
});

export const buyUsually = (id: string, on: boolean): CategoryChange => ({
  name: changeOf('buy', id),
  sends: on,
  send: () => preferCategory({ categoryId: id, purpose: 'BUYING', on }),
  isDone: (now) => now.buyingCategoryIds.includes(id) === on,
});

const inOrder = (roles?: readonly string[] | null) => [...(roles ?? [])].sort().join();

interface Roles {
  activity: ActivityName;
  roles: string[];
  form: SentForm;
}

export const askForRoles = (view: View, { activity, roles, form }: Roles): CategoryChange => ({
  name: activity,
  sends: roles,
  form,
  send: () => requestCategory(activity === 'motors' ? { motorsRoles: roles } : { propertyRoles: roles }),
  isDone: (now) => inOrder(now[activity]?.roles) === inOrder(roles) && now[activity]?.status !== 'DENIED',
  isAsSeen: (now) => JSON.stringify(now[activity]) === JSON.stringify(view[activity]),
});

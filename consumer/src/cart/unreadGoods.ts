import { perSignIn, ViewStore } from '@marevo/ui/writes';
import { accountKey } from '../api/clientSession';

class UnreadGoods extends ViewStore<{ isUnread: boolean }> {
  note = (isUnread: boolean): void => this.show({ isUnread });
}

const unreadIn = perSignIn(() => new UnreadGoods({ isUnread: false }));

/** Whether something was put into the customer's cart that nobody has read there since. It outlives the visit. */
export const unreadGoods = (): UnreadGoods => unreadIn(accountKey('cart'));

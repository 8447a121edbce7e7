import { farmMember } from './farmMember';

/** Whether the menu of a selling farm leads to its orders, and to its money. */
export function farmSellerCommerceLinks(me: unknown, businessId: string) {
  const { may } = farmMember(me, businessId);
  return {
    orders: may('orders.view', 'orders.view') || may('wholesale.orders', 'wholesale.supply.orders'),
    money: may('settlements.view', 'money.view'),
  };
}

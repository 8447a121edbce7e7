import type { ConsumerScreens } from '../navigation/ConsumerScreen';
import { needsId } from '../navigation/params/paramRules';

export const orderScreens = {
  Cart: { load: async () => (await import('./list/CartScreen')).CartScreen },
  Orders: { load: async () => (await import('./list/Orders')).Orders },
  OrderDetail: {
    load: async () => (await import('./detail/OrderDetail')).OrderDetail,
    ids: ['orderId'],
    accepts: needsId('orderId'),
  },
} satisfies Partial<ConsumerScreens>;

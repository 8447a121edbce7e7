import type { ConsumerScreens } from '../navigation/ConsumerScreen';
import { comingLater } from '../navigation/comingLater';
import { needsId } from '../navigation/params/paramRules';

export const orderScreens = {
  Orders: { load: comingLater },
  OrderDetail: {
    load: async () => (await import('./detail/OrderDetail')).OrderDetail,
    ids: ['orderId'],
    accepts: needsId('orderId'),
  },
} satisfies Partial<ConsumerScreens>;

import { useOpenMerchantChat } from '../../chats/merchant/useOpenMerchantChat';
import type { OrderView } from '../detail/orderView';
import { useCancellations } from './useCancellations';
import { useProblemReport } from './useProblemReport';

export type OrderActions = ReturnType<typeof useOrderActions>;

/** What can be done about an order. Its forms stand in several places of the page, so the page holds their state. */
export const useOrderActions = (view: OrderView) => ({
  cancellations: useCancellations(view),
  report: useProblemReport(view.orderId),
  chat: useOpenMerchantChat(),
});

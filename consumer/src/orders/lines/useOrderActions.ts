import { useOpenMerchantChat } from '../../chats/merchant/useOpenMerchantChat';
import { useCancellations } from './useCancellations';
import { useProblemReport } from './useProblemReport';

export type OrderActions = ReturnType<typeof useOrderActions>;

/** What can be done about an order. Its parts stand in several places of the page, so the page holds its state. */
export const useOrderActions = (orderId: string) => ({
  cancellations: useCancellations(orderId),
  report: useProblemReport(orderId),
  chat: useOpenMerchantChat(),
});

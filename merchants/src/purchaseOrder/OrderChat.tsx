import { type CommerceChatButtonProps, useMerchantTools } from '../navigation/MerchantTools';
import { useAssistedWholesaleUI } from '../session/MerchantAuthContext';

interface OrderChatProps extends Pick<CommerceChatButtonProps, 'peer' | 'label' | 'disabled'> {
  orderId: string;
}

/** Opens a chat about an order. Agents write from their own workspace. */
export function OrderChat({ orderId, ...chat }: OrderChatProps) {
  const { CommerceChatButton } = useMerchantTools();
  if (useAssistedWholesaleUI() || !CommerceChatButton) return null;
  return <CommerceChatButton {...chat} mayChat record={{ type: 'PURCHASE_ORDER', id: orderId }} />;
}

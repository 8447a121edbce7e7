import { ThemedText } from '@marevo/ui';
import { type CommerceChatButtonProps, useMerchantTools } from '../navigation/MerchantTools';
import { useAssistedWholesaleUI } from '../session/MerchantAuthContext';

interface OrderChatProps extends Pick<CommerceChatButtonProps, 'peer' | 'label' | 'disabled'> {
  orderId: string;
}

/** Opens a chat about an order. Agents write from their own workspace, and read here where Marevo answers them. */
export function OrderChat({ orderId, ...chat }: OrderChatProps) {
  const { CommerceChatButton } = useMerchantTools();
  if (useAssistedWholesaleUI()) {
    return (
      !chat.peer && (
        <ThemedText tone="muted">
          {`${chat.label}: go "Back to Agent" and open "Chats". "Chat with Support" reaches Marevo.`}
        </ThemedText>
      )
    );
  }
  if (!CommerceChatButton) return null;
  return <CommerceChatButton {...chat} mayChat record={{ type: 'PURCHASE_ORDER', id: orderId }} />;
}

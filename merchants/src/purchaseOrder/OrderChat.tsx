import { type CommerceChatButtonProps, useMerchantTools } from '../navigation/MerchantTools';
import { useAssistedWholesaleUI } from '../session/MerchantAuthContext';

/** Opens a chat about an order. Agents write from their own workspace. */
export function OrderChat(props: CommerceChatButtonProps) {
  const { CommerceChatButton } = useMerchantTools();
  return useAssistedWholesaleUI() || !CommerceChatButton ? null : <CommerceChatButton {...props} />;
}

/*
 * Connects the merchant conversation to navigation: route params pass straight through as props,
 * and the callbacks lead to the chat list, an order or a product. The conversation itself thus
 * needs no knowledge of routes.
 */
import type { ConsumerScreenProps } from '../../navigation/ConsumerScreen';
import { useFreshChats } from '../chatsQuery';
import { useBackToChats } from '../useBackToChats';
import { MerchantConversation } from './MerchantConversation';

export function MerchantChat({ route: { params }, navigation }: ConsumerScreenProps<'MerchantChat'>) {
  useFreshChats();
  return (
    <MerchantConversation
      {...params}
      onBack={useBackToChats()}
      onOpenOrder={(orderId) => navigation.navigate('OrderDetail', { orderId })}
      // At this shop: another one may have the product at another price.
      onOpenProduct={(productId) => navigation.navigate('ProductDetail', { productId, merchantId: params.merchantId })}
    />
  );
}

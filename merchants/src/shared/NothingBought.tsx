import { ThemedText } from '@marevo/ui';
import { useAuth } from '../session/MerchantAuthContext';

export const MEMBERS_ADD_GOODS = "A member of the business adds new goods to the cart, in the merchants' app.";

/** An empty list of what was bought before, and how the first goods get there. */
export function NothingBought({ text }: { text: string }) {
  const { assistedDiscovery } = useAuth();
  return (
    <ThemedText tone="muted">{`${text} ${assistedDiscovery ? MEMBERS_ADD_GOODS : 'Find goods to buy.'}`}</ThemedText>
  );
}

import { Button, Stack, ThemedText } from '@marevo/ui';
import { useNavigation } from '@react-navigation/native';
import type { WholesaleNavigation } from '../navigation/WholesaleScreen';

/** For agents, in place of the buttons for new goods: they can't put any into the cart, but can copy an old order. */
export function AgentsBuyAgain() {
  const navigation = useNavigation<WholesaleNavigation>();
  return (
    <Stack gap={2}>
      <ThemedText tone="muted">You can buy past orders again here.</ThemedText>
      <Button
        block
        variant="secondary"
        icon="refresh"
        onPress={() => navigation.push('Wholesale', { wholesaleSide: 'BUY', buyTab: 'orders', pastOrders: true })}
      >
        Buy again
      </Button>
    </Stack>
  );
}

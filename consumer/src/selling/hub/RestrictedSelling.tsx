import { Button, Card, InlineAlert, Stack } from '@marevo/ui';
import { useNavigation } from '@react-navigation/native';
import type { ConsumerNavigation } from '../../navigation/ConsumerScreen';

/** Says that the customer may not sell, and where to see why. */
export function RestrictedSelling({ text }: { text: string }) {
  const navigation = useNavigation<ConsumerNavigation>();
  return (
    <Card>
      <Stack gap={3}>
        <InlineAlert tone="warning">{text}</InlineAlert>
        <Button variant="secondary" onPress={() => navigation.navigate('AccountStatus')}>
          See account status
        </Button>
      </Stack>
    </Card>
  );
}

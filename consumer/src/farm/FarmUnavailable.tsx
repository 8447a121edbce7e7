import { Button, Screen } from '@marevo/ui';
import { useNavigation } from '@react-navigation/native';
import type { ConsumerNavigation } from '../navigation/ConsumerScreen';

/** Stands in place of a farm screen that can't open. */
export function FarmUnavailable() {
  const navigation = useNavigation<ConsumerNavigation>();
  return (
    <Screen title="Marevo Farm" testID="farm-unavailable">
      <Button variant="secondary" onPress={() => navigation.navigate('Home')}>
        Back to Home
      </Button>
    </Screen>
  );
}

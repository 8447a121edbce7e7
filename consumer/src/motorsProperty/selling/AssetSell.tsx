import { Button, Screen, Stack } from '@marevo/ui';
import type { ConsumerScreenProps } from '../../navigation/ConsumerScreen';
import { PlaceholderScreen } from '../../navigation/PlaceholderScreen';
import { StartMotorSell } from './StartMotorSell';

/** Sells a vehicle or property: a new listing, or one that the customer has begun. */
export function AssetSell(props: ConsumerScreenProps<'AssetSell'>) {
  const { navigation, route } = props;
  const { vertical, listingId } = route.params ?? {};
  if (listingId) return <PlaceholderScreen {...props} />;
  if (vertical === 'MOTORS' || vertical === 'PROPERTY') return <StartMotorSell vertical={vertical} />;
  return (
    <Screen title="What are you selling?" width="form">
      <Stack gap={3}>
        <Button onPress={() => navigation.replace('AssetSell', { vertical: 'MOTORS' })}>A vehicle</Button>
        <Button onPress={() => navigation.replace('AssetSell', { vertical: 'PROPERTY' })}>Property</Button>
      </Stack>
    </Screen>
  );
}

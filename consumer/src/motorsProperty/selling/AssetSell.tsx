/*
 * Chooses what to show from the route's params. A listing id comes first, even if a vertical is
 * given too; a known vertical starts a new listing; anything else leads to the question. Answering
 * replaces this screen's route, so going back does not return to the question.
 */
import { Button, Screen, Stack } from '@marevo/ui';
import type { ConsumerScreenProps } from '../../navigation/ConsumerScreen';
import { ExistingMotorSell } from './ExistingMotorSell';
import { StartMotorSell } from './StartMotorSell';

/** Sells a vehicle or property: a new listing, or one that the customer has begun. */
export function AssetSell({ navigation, route }: ConsumerScreenProps<'AssetSell'>) {
  const { vertical, listingId } = route.params ?? {};
  // The key makes React build the screen afresh for another id, so state held for one listing
  // cannot carry over to the next.
  if (listingId) return <ExistingMotorSell key={listingId} listingId={listingId} />;
  if (vertical === 'MOTORS' || vertical === 'PROPERTY') return <StartMotorSell key={vertical} vertical={vertical} />;
  return (
    <Screen title="What are you selling?" width="form">
      <Stack gap={3} evenButtons>
        <Button onPress={() => navigation.replace('AssetSell', { vertical: 'MOTORS' })}>A vehicle</Button>
        <Button onPress={() => navigation.replace('AssetSell', { vertical: 'PROPERTY' })}>Property</Button>
      </Stack>
    </Screen>
  );
}

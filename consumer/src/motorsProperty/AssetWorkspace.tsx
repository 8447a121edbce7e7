/*
 * Chooses what to show of a customer's vehicles or property from the route's parameters. Without a
 * known vertical it asks for one first; then the section picks selling, offers or visits, and
 * anything else gives the whole overview.
 */
import { Button, Screen, Stack } from '@marevo/ui';
import type { ConsumerScreenProps } from '../navigation/ConsumerScreen';
import { AssetWorkspaceContent } from './activity/AssetWorkspaceContent';
import { MotorOffers } from './offers/MotorOffers';
import { MotorSellingList } from './selling/MotorSellingList';
import { MotorVisits } from './visits/MotorVisits';

/** What the customer does with vehicles or property: all of it, or what is for sale, offers or visits. */
export function AssetWorkspace({ navigation, route }: ConsumerScreenProps<'AssetWorkspace'>) {
  const { vertical, section, visitTo, listingId } = route.params ?? {};
  // The buttons replace this screen instead of stacking on it, so going back doesn't return to the
  // question.
  if (vertical !== 'MOTORS' && vertical !== 'PROPERTY') {
    return (
      <Screen title="Choose vehicles or property" width="form">
        <Stack gap={3} evenButtons>
          <Button onPress={() => navigation.replace('AssetWorkspace', { vertical: 'MOTORS' })}>My vehicles</Button>
          <Button onPress={() => navigation.replace('AssetWorkspace', { vertical: 'PROPERTY' })}>My properties</Button>
        </Stack>
      </Screen>
    );
  }
  if (section === 'selling') return <MotorSellingList vertical={vertical} />;
  if (section === 'offers') {
    return (
      <Screen title="My offers" width="reading">
        <MotorOffers vertical={vertical} soldId={listingId} />
      </Screen>
    );
  }
  // The key makes a new list of visits when visitTo changes, so no state is carried over from the
  // earlier one.
  if (section === 'visits') {
    return (
      <Screen title="My visits" width="reading">
        <MotorVisits key={visitTo} vertical={vertical} visitTo={visitTo} />
      </Screen>
    );
  }
  return <AssetWorkspaceContent vertical={vertical} />;
}

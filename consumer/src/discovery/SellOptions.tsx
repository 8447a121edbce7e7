import { Screen, ThemedText } from '@marevo/ui';
import { StackActions } from '@react-navigation/native';
import type { ConsumerScreenProps } from '../navigation/ConsumerScreen';
import { PersonalSellRow } from './verticalTiles/PersonalSellRow';

export function SellOptions({ navigation }: ConsumerScreenProps<'SellOptions'>) {
  return (
    <Screen title="Sell something" testID="sell-options-screen">
      <ThemedText>What do you want to sell?</ThemedText>
      <PersonalSellRow onOpen={(choice) => navigation.dispatch(StackActions.push(choice.route, choice.params))} />
    </Screen>
  );
}

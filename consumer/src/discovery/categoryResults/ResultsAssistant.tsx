/*
 * Floats the assistant button over the foot of the results and opens the Assistant screen from it.
 * The button is drawn only while its screen has focus, and neither during editing nor in an
 * assisted session.
 */
import { useIsFocused, useNavigation } from '@react-navigation/native';
import { useContext } from 'react';
import { StyleSheet, View } from 'react-native';
import { isAssistedCommerce } from '../../api/clientSession';
import { BROWSE_CART_CLEARANCE, BrowseCartVisibleContext } from '../../cart/browseCart/browseCart';
import { ConsumerAssistantFab } from '../../navigation/ConsumerAssistantFab';
import { useConsumerEditing } from '../../navigation/ConsumerEditingContext';
import type { ConsumerNavigation } from '../../navigation/ConsumerScreen';

/** The assistant button over the results. It makes room for the cart shortcut. */
export function ResultsAssistant() {
  const navigation = useNavigation<ConsumerNavigation>();
  const isCartShown = useContext(BrowseCartVisibleContext);
  // The hook stands first: after the || it would be skipped whenever the plain check is true, and
  // React needs the same hooks on each render.
  const isHidden = useConsumerEditing() || isAssistedCommerce();
  if (!useIsFocused() || isHidden) return null;
  return (
    <View style={[styles.band, { bottom: isCartShown ? BROWSE_CART_CLEARANCE : 0 }]}>
      <ConsumerAssistantFab onPress={() => navigation.push('Assistant', {})} />
    </View>
  );
}

/**
 * With box-none, touches beside the button reach the list below the band.
 */
const styles = StyleSheet.create({
  band: { position: 'absolute', left: 0, right: 0, pointerEvents: 'box-none' },
});

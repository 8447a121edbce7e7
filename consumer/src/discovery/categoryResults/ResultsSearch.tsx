/*
 * Sets the header over a category's results: a way back, the search field and the cart. The text
 * searched for goes straight to the parent, which decides whether to load anew; nothing is stored
 * here.
 */
import { Button, TOKENS } from '@marevo/ui';
import { useNavigation } from '@react-navigation/native';
import { Keyboard, StyleSheet, View } from 'react-native';
import type { BrowseSelection } from '../../api/calls/browse';
import { BrowseHeaderCart } from '../../cart/browseCart/BrowseHeaderCart';
import type { ConsumerNavigation } from '../../navigation/ConsumerScreen';
import { backOr } from '../../navigation/params/shellBack';
import { MarevoShoppingSearch } from '../searchBar/MarevoShoppingSearch';

interface ResultsSearchProps {
  scope: BrowseSelection;
  onSearch: (q: string) => void;
}

/** Searches within the category, between the way back and the way to the cart. */
export function ResultsSearch({ scope: { vertical, domain, title }, onSearch }: ResultsSearchProps) {
  const navigation = useNavigation<ConsumerNavigation>();
  // One flag picks both the kind of cart button and the screen it opens, so the two agree: USED
  // leads to UsedCheckout, all other domains to Cart.
  const isUsed = domain === 'USED';
  const openCart = () => {
    // The search field may still have the keyboard open, which would otherwise be up during the
    // change of screen.
    Keyboard.dismiss();
    navigation.navigate(isUsed ? 'UsedCheckout' : 'Cart');
  };
  return (
    <View style={styles.header}>
      <MarevoShoppingSearch
        idPrefix="browse-results"
        placeholder={`Search ${title}`}
        onSearch={onSearch}
        leading={
          <Button
            variant="secondary"
            icon="arrow-left"
            accessibilityLabel="Back to Browse"
            style={styles.back}
            onPress={() => backOr(navigation, () => navigation.navigate('BrowseHub', { vertical }))}
          />
        }
        trailing={<BrowseHeaderCart kind={isUsed ? 'used' : 'cart'} onOpen={openCart} />}
      />
    </View>
  );
}

/**
 * The back button has a fixed width, so the side padding is taken away to leave that room to the
 * icon.
 */
const styles = StyleSheet.create({
  header: { paddingTop: 8, paddingHorizontal: 12 },
  back: { width: TOKENS.touchTarget, paddingHorizontal: 0, borderRadius: TOKENS.radius.pill },
});

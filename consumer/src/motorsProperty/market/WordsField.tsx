/*
 * Edits the words of the next search and starts it by the button or the keyboard's search key.
 * `useReplacing` adds to the field's props, so that focus selects the old words and typing
 * replaces them.
 */
import { Button, Row, TextInput, useReplacing } from '@marevo/ui';
import { StyleSheet, View } from 'react-native';
import type { MarketSearch } from './useMarketSearch';

/** What to look for, in the user's own words. */
export function WordsField({ search }: { search: MarketSearch }) {
  const { market, state, dispatch, isBlocked } = search;
  const words = useReplacing({
    value: state.edited.q,
    onChangeText: (q) => dispatch({ type: 'edited', change: { q } }),
  });
  // The button can be disabled but the keyboard's key can't, so that handler checks `isBlocked`
  // itself.
  return (
    <Row gap={2} align="flex-end">
      <View style={styles.field}>
        <TextInput
          id="asset-search-words"
          label={market.words.find}
          placeholder={market.words.example}
          {...words}
          returnKeyType="search"
          onSubmitEditing={() => !isBlocked && search.search()}
        />
      </View>
      <Button icon="search" testID="asset-search-submit" disabled={isBlocked} onPress={search.search}>
        Search
      </Button>
    </Row>
  );
}

const styles = StyleSheet.create({ field: { flex: 1, minWidth: 0 } });

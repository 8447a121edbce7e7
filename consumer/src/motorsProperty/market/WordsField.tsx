import { Button, Row, TextInput } from '@marevo/ui';
import { StyleSheet, View } from 'react-native';
import type { MarketSearch } from './useMarketSearch';

/** What to look for, in the user's own words. */
export function WordsField({ search }: { search: MarketSearch }) {
  const { market, state, dispatch, isBlocked } = search;
  return (
    <Row gap={2} align="flex-end">
      <View style={styles.field}>
        <TextInput
          id="asset-search-words"
          label={market.words.find}
          placeholder={market.words.example}
          value={state.edited.q}
          onChangeText={(q) => dispatch({ type: 'edited', change: { q } })}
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

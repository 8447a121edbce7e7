/*
 * Shows a search field on its own, beside a button, and in a column of fixed height. The first
 * sample separates the text being typed from the text last submitted and prints the latter below
 * the field, which makes visible when a submit happens.
 */
import { Button, SearchField, ThemedText } from '@marevo/ui';
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { Sample } from '../../frame/Sample';

export function Page() {
  const [text, setText] = useState('');
  const [long, setLong] = useState('Tomatoes, onions and green peppers from the market in Kalerwe');
  // Set on submit alone. After submitting "rice" and typing on to "rice flour", the caption still
  // says "rice" until the next submit.
  const [searched, setSearched] = useState('');
  return (
    <>
      <Sample name="Empty">
        <SearchField
          label="Search customers"
          placeholder="Name or phone"
          value={text}
          onChangeText={setText}
          onSubmit={() => setSearched(text)}
        />
        <ThemedText variant="caption" tone="muted">
          Searched for: {searched || 'nothing yet'}
        </ThemedText>
      </Sample>
      <Sample name="Filled, beside a button">
        <View style={styles.row}>
          <SearchField label="Search products" value={long} onChangeText={setLong} />
          <Button variant="secondary" icon="filter" accessibilityLabel="Filter" />
        </View>
      </Sample>
      <Sample name="In a column with room to spare">
        <View style={styles.column}>
          <SearchField label="Search orders" value="" onChangeText={() => undefined} testID="search-in-column" />
        </View>
      </Sample>
    </>
  );
}

/**
 * The column has a fixed height, so a field that stretched to fill its parent would show it there.
 */
const styles = StyleSheet.create({
  row: { flexDirection: 'row', gap: 8 },
  column: { height: 120 },
});

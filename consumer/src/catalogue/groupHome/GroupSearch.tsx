import { Button, SearchField, TOKENS, useNetworkStatus } from '@marevo/ui';
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { cutText } from '../../texts/cutText';

interface GroupSearchProps {
  label: string;
  placeholder: string;
  onSearch: (q: string) => void;
  testID: string;
}

const LONGEST = 100;

/** The way into a marketplace's goods by their name. */
export function GroupSearch({ label, placeholder, onSearch, testID }: GroupSearchProps) {
  const { online } = useNetworkStatus();
  const [text, setText] = useState('');
  const q = cutText(text.trim(), LONGEST);
  const canSearch = online && q !== '';
  const search = () => canSearch && onSearch(q);
  return (
    <View style={styles.row}>
      <SearchField
        label={label}
        placeholder={placeholder}
        value={text}
        onChangeText={setText}
        onSubmit={search}
        testID={testID}
      />
      <Button size="sm" disabled={!canSearch} onPress={search} testID={`${testID}-submit`}>
        Search
      </Button>
    </View>
  );
}

const styles = StyleSheet.create({ row: { flexDirection: 'row', gap: TOKENS.space[2] } });

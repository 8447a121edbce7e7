import { useFocusEffect, useNavigation } from '@react-navigation/native';
import { type ReactNode, useCallback, useState } from 'react';
import { Keyboard, StyleSheet, View } from 'react-native';
import type { ConsumerNavigation } from '../../navigation/ConsumerScreen';
import { useServedCustomer } from '../../session/useServedCustomer';
import { cutText } from '../../texts/typedText';
import { PhotoSearchSheet } from './PhotoSearchSheet';
import { SearchBar } from './SearchBar';

interface MarevoShoppingSearchProps {
  /** Begins the names by which tests find the parts. */
  idPrefix?: string;
  placeholder?: string;
  /** Gets every search, also an empty one. If left out, a search opens the page for all marketplaces. */
  onSearch?: (q: string) => void;
  leading?: ReactNode;
  trailing?: ReactNode;
}

const LONGEST = 100;

/** Searches for typed words, or for what a photo shows. */
export function MarevoShoppingSearch({
  idPrefix = 'home',
  placeholder = 'Search Marevo',
  onSearch,
  leading,
  trailing,
}: MarevoShoppingSearchProps) {
  const navigation = useNavigation<ConsumerNavigation>();
  const [text, setText] = useState('');
  /** The words of the last search. Only these give way to what is typed next. */
  const [searched, setSearched] = useState('');
  const { isOpen, open: openPhoto, close: closePhoto } = useOpenHere();
  const canSearch = onSearch !== undefined || text.trim() !== '';

  const search = (words: string) => {
    const q = cutText(words.trim(), LONGEST);
    if (!onSearch && q === '') return;
    Keyboard.dismiss();
    setSearched(words);
    if (onSearch) onSearch(q);
    else navigation.navigate('Explore', { q });
  };
  const takeWords = (words: string) => {
    setText(words);
    closePhoto();
  };

  return (
    <View testID={`${idPrefix}-search-row`} style={styles.row}>
      {leading}
      <SearchBar
        idPrefix={idPrefix}
        placeholder={placeholder}
        text={text}
        isStanding={text === searched}
        onChangeText={setText}
        canSearch={canSearch}
        onSubmit={() => search(text)}
        onPhoto={openPhoto}
      />
      {trailing}
      {isOpen && (
        <PhotoSearchSheet
          onClose={closePhoto}
          onChange={(words) => {
            takeWords(words);
            setSearched('');
          }}
          onFind={(words) => {
            takeWords(words);
            search(words);
          }}
        />
      )}
    </View>
  );
}

/** Whether something is open above this screen. It closes with the screen, and when another customer is served. */
function useOpenHere() {
  const customer = useServedCustomer();
  const [openFor, setOpenFor] = useState<string>();
  const close = useCallback(() => setOpenFor(undefined), []);
  useFocusEffect(useCallback(() => close, [close]));
  return { isOpen: openFor === customer, open: () => setOpenFor(customer), close };
}

const styles = StyleSheet.create({ row: { flexDirection: 'row', alignItems: 'center', gap: 8 } });

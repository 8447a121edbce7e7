import { useEffect, useState } from 'react';
import { StyleSheet } from 'react-native';
import { SearchField } from '../../controls/inputs/SearchField';

const PAUSE_MS = 250;

interface InboxSearchProps {
  label: string;
  /** Gets the words when the typing pauses. */
  onSearch: (words: string) => void;
}

/** Holds what is being typed, so that the list is not drawn again with each letter. */
export function InboxSearch({ label, onSearch }: InboxSearchProps) {
  const [text, setText] = useState('');
  useEffect(() => {
    const timer = setTimeout(() => onSearch(text.trim()), PAUSE_MS);
    return () => clearTimeout(timer);
  }, [text, onSearch]);
  return (
    <SearchField
      label={label}
      placeholder="Name, message or order"
      value={text}
      onChangeText={setText}
      style={styles.field}
    />
  );
}

const styles = StyleSheet.create({ field: { flexGrow: 0 } });

import { type ComponentProps, useEffect, useState } from 'react';
import { StyleSheet } from 'react-native';
import { SearchField } from './SearchField';

interface SearchWhileTypingProps
  extends Pick<ComponentProps<typeof SearchField>, 'label' | 'placeholder' | 'autoFocus'> {
  /** Gets the words when the typing pauses. */
  onSearch: (words: string) => void;
  pauseMs?: number;
}

/** Holds what is being typed, so that the results are not drawn again with each letter. */
export function SearchWhileTyping({ onSearch, pauseMs = 250, ...field }: SearchWhileTypingProps) {
  const [text, setText] = useState('');
  useEffect(() => {
    const timer = setTimeout(() => onSearch(text.trim()), pauseMs);
    return () => clearTimeout(timer);
  }, [text, onSearch, pauseMs]);
  return <SearchField {...field} value={text} onChangeText={setText} style={styles.field} />;
}

// The field stands above its results, and takes none of their height.
const styles = StyleSheet.create({ field: { flexGrow: 0 } });

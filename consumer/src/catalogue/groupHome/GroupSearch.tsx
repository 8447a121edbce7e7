/*
 * Keeps the typed text untouched and derives from it, on each render, the trimmed and shortened
 * query that a search hands to the caller.
 */
import { useNetworkStatus } from '@marevo/ui';
import { useState } from 'react';
import { SearchRow } from '../../search/SearchRow';
import { cutText } from '../../texts/typedText';

interface GroupSearchProps {
  label: string;
  placeholder: string;
  onSearch: (q: string) => void;
  testID: string;
}

const LONGEST = 100;

/** Searches the goods of a marketplace by name. */
export function GroupSearch({ label, placeholder, onSearch, testID }: GroupSearchProps) {
  const { online } = useNetworkStatus();
  const [text, setText] = useState('');
  const q = cutText(text.trim(), LONGEST);
  const canSearch = online && q !== '';
  // The keyboard can submit too, so the check can't be left to the disabled button alone.
  const search = () => canSearch && onSearch(q);
  return (
    <SearchRow
      label={label}
      placeholder={placeholder}
      value={text}
      onChangeText={setText}
      onSubmit={search}
      testID={testID}
      button={{ disabled: !canSearch, testID: `${testID}-submit` }}
    />
  );
}

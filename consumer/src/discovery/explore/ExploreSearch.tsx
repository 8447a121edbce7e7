import { useState } from 'react';
import { SearchRow } from '../../search/SearchRow';
import { searchText } from '../searchText';

interface ExploreSearchProps {
  /** The search whose results are shown. */
  q: string;
  onSearch: (text: string) => void;
}

/** The search box. It holds what is being typed, so that the results are not drawn again with each letter. */
export function ExploreSearch({ q, onSearch }: ExploreSearchProps) {
  const [field, setField] = useState({ q, text: q });
  if (field.q !== q) setField({ q, text: q });
  const type = (text: string) => setField({ q, text });
  const words = searchText(field.text);
  const submit = () => {
    if (words === '') return;
    type(words);
    onSearch(words);
  };
  return (
    <SearchRow
      testID="explore-search"
      label="Search all of Marevo"
      placeholder="What do you want to buy?"
      value={field.text}
      onChangeText={type}
      onSubmit={submit}
      button={{ disabled: words === '', testID: 'explore-search-submit' }}
    />
  );
}

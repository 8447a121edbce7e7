import { useIsWide } from '@marevo/ui';
import { useState } from 'react';
import { SearchRow } from '../../search/SearchRow';

interface UsedSearchBoxProps {
  /** The search whose results are shown. */
  q: string;
  label: string;
  placeholder: string;
  onSearch: (q: string) => void;
}

/** Holds what is being typed, so that the results are not drawn again with each letter. */
export function UsedSearchBox({ q, label, placeholder, onSearch }: UsedSearchBoxProps) {
  const isWide = useIsWide();
  const [field, setField] = useState({ q, text: q });
  if (field.q !== q) setField({ q, text: q });
  const words = field.text.trim();
  return (
    <SearchRow
      testID="used-search"
      label={label}
      placeholder={placeholder}
      value={field.text}
      onChangeText={(text) => setField({ q, text })}
      onSubmit={() => onSearch(words)}
      button={{ isIconOnly: !isWide, disabled: words === '' && q === '' }}
    />
  );
}

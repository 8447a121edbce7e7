import { Stack, ThemedText, useNetworkStatus } from '@marevo/ui';
import { useState } from 'react';
import { SearchRow } from '../search/SearchRow';
import { cutText } from '../texts/typedText';
import { farmSearchQuery } from './farmSearchQuery';

const LONGEST = 100;

/** People and shops write "NPK 17:17:17" and "goat’s milk", which the search doesn't take. */
const withoutPunctuation = (text: string) => text.replace(/['’‘]/g, '').replace(/[:;,()&!?"“”]/g, ' ');

/** Takes the name of a farm product, and hands over only what the farm search understands. */
export function FarmSearchBox({ onSearch }: { onSearch: (q: string) => void }) {
  const { online } = useNetworkStatus();
  const [text, setText] = useState('');
  const q = farmSearchQuery(withoutPunctuation(text));
  const search = () => {
    if (online && q) onSearch(q);
  };
  return (
    <Stack gap={2}>
      <SearchRow
        label="Find a farm product"
        placeholder="e.g. Maize, hoes, seeds"
        value={text}
        onChangeText={(typed) => setText(cutText(typed, LONGEST))}
        onSubmit={search}
        testID="farm-search"
        button={{ about: 'farm products', disabled: !online || !q, testID: 'farm-search-submit' }}
      />
      {text.trim() !== '' && !q && (
        <ThemedText variant="bodySmall" tone="alert" accessibilityLiveRegion="polite">
          Enter a product name, up to six words.
        </ThemedText>
      )}
    </Stack>
  );
}

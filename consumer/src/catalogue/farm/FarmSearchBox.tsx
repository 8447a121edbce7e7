/*
 * Keeps the text as typed and derives the search query from it on each render, so the two can't
 * drift apart. The keyboard and the button both end in the same search function, which passes on
 * the derived query and not the text.
 */
import { Button, Row, SearchField, Stack, ThemedText, useNetworkStatus } from '@marevo/ui';
import { useState } from 'react';
import { cutText } from '../../texts/cutText';
import { farmSearchQuery } from './farmSearchQuery';

/**
 * Applied at each change, so text that is too long is cut in the field itself.
 */
const LONGEST = 100;

/** Takes the name of a farm product, and hands over only what the farm search understands. */
export function FarmSearchBox({ onSearch }: { onSearch: (q: string) => void }) {
  const { online } = useNetworkStatus();
  const [text, setText] = useState('');
  const q = farmSearchQuery(text);
  const search = () => {
    // Submitting from the keyboard bypasses the disabled button, so the condition is needed here
    // too.
    if (online && q) onSearch(q);
  };
  return (
    <Stack gap={2}>
      <Row gap={2}>
        <SearchField
          label="Find a farm product"
          placeholder="e.g. Maize, hoes, seeds"
          value={text}
          onChangeText={(typed) => setText(cutText(typed, LONGEST))}
          onSubmit={search}
          testID="farm-search"
        />
        <Button size="sm" about="farm products" disabled={!online || !q} onPress={search} testID="farm-search-submit">
          Search
        </Button>
      </Row>
      {text.trim() !== '' && !q && (
        <ThemedText variant="bodySmall" tone="alert" accessibilityLiveRegion="polite">
          Enter a product name, up to six words.
        </ThemedText>
      )}
    </Stack>
  );
}

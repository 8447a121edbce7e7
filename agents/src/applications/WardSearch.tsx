/*
 * Searches a city's wards while somebody types and offers each hit as a button. The text is the
 * only state here, and the query is keyed by it and the city. A pick goes to the caller and
 * empties the field, which hides the hits again.
 */
import { Button, errorMessage, InlineAlert, IntoView, Row, Stack, TextInput, ThemedText } from '@marevo/ui';
import { keepPreviousData, useQuery } from '@tanstack/react-query';
import { useState } from 'react';
import { type WardOption, wardLabel, wardsQuery } from './applicationCalls';

interface WardSearchProps {
  cityId: string;
  onPick: (ward: WardOption) => void;
}

/** Finds wards of one city by a part of their name. */
export function WardSearch({ cityId, onPick }: WardSearchProps) {
  const [text, setText] = useState('');
  // Blanks at the ends don't count: ' b ' asks nothing, 'bu' does.
  const enabled = cityId !== '' && text.trim().length >= 2;
  // The last hits stay while those for the next text load, so the list doesn't vanish at each
  // letter.
  const { data, error } = useQuery({ ...wardsQuery(cityId, text), enabled, placeholderData: keepPreviousData });
  // A query that is switched off can still hold the last hits as its placeholder, so they are
  // dropped here once the text is too short.
  const wards = enabled ? data : undefined;
  const pick = (ward: WardOption) => {
    onPick(ward);
    setText('');
  };
  // The joined ids stand for the result, so other hits give another value. No hits, or an error
  // without any, give 'none', and 0 means that there is nothing to show.
  const found = wards?.map(({ ward_id }) => ward_id).join() || 'none';
  return (
    // Scrolls to what was found: it appears behind the keyboard.
    <IntoView on={wards || error ? found : 0}>
      <Stack gap={3}>
        <TextInput label="Find an area" icon="search" autoCorrect={false} value={text} onChangeText={setText} />
        {error && <InlineAlert tone="alert">{errorMessage(error)}</InlineAlert>}
        {wards?.length === 0 && <ThemedText tone="muted">No area has this name.</ThemedText>}
        {wards && wards.length > 0 && (
          <Row gap={2} wrap>
            {wards.map((ward) => (
              <Button key={ward.ward_id} variant="secondary" size="sm" icon="plus" onPress={() => pick(ward)}>
                {wardLabel(ward)}
              </Button>
            ))}
          </Row>
        )}
      </Stack>
    </IntoView>
  );
}

/*
 * Filters the loaded stations by the search text and offers the matches a few at a time. Each
 * match is a DraftChoice that carries the change to that station. The search runs over the data
 * already held, so typing here asks for nothing new.
 */
import { Button, failureOf, LoadError, Stack, TextInput, ThemedText } from '@marevo/ui';
import { useState } from 'react';
import { matchingStations } from '../../shared/matchingStations';
import { DraftChoice } from './DraftChoice';
import { toPickupPoint } from './placeOfDraft';
import type { Draft } from './useDraft';

/**
 * Both the first number of rows and the step of "More pickup points". With 20 matches the list
 * shows 8, then 16, then all 20, and the button goes because 20 is not above 24. New search text
 * starts again at 8.
 */
const AT_ONCE = 8;

/** The pickup points to which the shop sends goods, to find one by its name or area. */
export function PickupPoints({ draft }: { draft: Draft }) {
  const { stations, busy } = draft;
  const [search, setSearch] = useState('');
  const [count, setCount] = useState(AT_ONCE);
  const { data, isFetching, isError } = stations;
  const found = matchingStations(data?.stations ?? [], search);
  return (
    <Stack gap={2}>
      <TextInput
        label="Find pickup point or area"
        icon="search"
        maxLength={80}
        value={search}
        onChangeText={(text) => {
          setSearch(text);
          setCount(AT_ONCE);
        }}
      />
      {isFetching && !data && <ThemedText tone="muted">Finding pickup points…</ThemedText>}
      {isError && <LoadError compact {...failureOf(stations)} />}
      {found.slice(0, count).map(({ station_id: id, name, address }) => (
        <DraftChoice
          key={id}
          draft={draft}
          name={id}
          label={name}
          hint={address}
          icon="package"
          disabled={busy || isFetching || isError}
          change={toPickupPoint(id)}
        />
      ))}
      {!isFetching && !isError && found.length === 0 && (
        <ThemedText tone="muted">No matching pickup points. Try another name or area.</ThemedText>
      )}
      {found.length > count && (
        <Button block variant="secondary" onPress={() => setCount(count + AT_ONCE)}>
          More pickup points
        </Button>
      )}
    </Stack>
  );
}

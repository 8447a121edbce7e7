/*
 * Lets the seller search their items page by page and pick one. The words, the page and the pick
 * are all kept in the booking's form; a change to the first two makes the hook ask for other
 * items. New words go back to the first page, since a cursor belongs to the search that gave it.
 */
import { Button, errorMessage, InlineAlert, Row, Select, TextInput, ThemedText } from '@marevo/ui';
import type { HomeAdBookingView } from './useHomeAd';

/** Finds what is advertised among all that the seller has on sale. */
export function OwnItemChoice({ view: { form, change, canType, items } }: { view: HomeAdBookingView }) {
  const { data, isError, error, isFetching, refetch } = items;
  // Empty before the first answer as well as for an empty page, so the text about no eligible
  // items also checks that there is data.
  const found = data?.items ?? [];
  // The pick is cleared because it must be among the items of the page on show. Without a cursor
  // this goes to the first page.
  const turnTo = (cursor?: string) => change({ cursor, itemId: '' });
  return (
    <>
      <TextInput
        label="Find your listing"
        value={form.search}
        editable={canType}
        onChangeText={(search) => change({ search, itemId: '', cursor: undefined })}
      />
      {isError && (
        <InlineAlert tone="alert" action={{ label: 'Retry items', loading: isFetching, onPress: () => void refetch() }}>
          {errorMessage(error)}
        </InlineAlert>
      )}
      {!data && isFetching && !isError && <ThemedText tone="muted">Checking your listings…</ThemedText>}
      {found.length > 0 && (
        <Select
          label="Choose your item"
          options={found.map(({ id: value, title: label }) => ({ value, label }))}
          value={form.itemId}
          disabled={!canType}
          onValueChange={(itemId) => change({ itemId })}
        />
      )}
      {data && found.length === 0 && <ThemedText>No eligible items on this page.</ThemedText>}
      {(data?.nextCursor || form.cursor) && (
        <Row wrap gap={2}>
          {data?.nextCursor && (
            <Button variant="secondary" disabled={!canType} onPress={() => turnTo(data.nextCursor ?? undefined)}>
              More items
            </Button>
          )}
          {form.cursor && (
            <Button variant="secondary" disabled={!canType} onPress={() => turnTo()}>
              First page
            </Button>
          )}
        </Row>
      )}
    </>
  );
}

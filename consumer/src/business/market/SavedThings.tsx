/*
 * Lists the favourites that the parent has read and lets each be searched for again or removed.
 * "Find again" sends `foundAgain`, which closes this view and starts the stored search with its
 * words and town filled in. Removing is a write of the single row, and the row disappears when the
 * parent hands down a list without it.
 */
import { AnswerAlert, Button, Card, LongList, Row, Stack, TapShield, ThemedText } from '@marevo/ui';
import { memo } from 'react';
import { removeFavourite } from '../../api/calls/businessMarket';
import type { BusinessFavourite } from '../../records/business/marketplace';
import { useOpenBusiness } from '../page/OpenBusinessContext';
import { useBusinessWrites } from '../page/useBusinessWrites';
import { marketKindLabel } from './marketKinds';
import type { MarketDispatch } from './marketState';
import { useFavourites } from './useFavourites';

interface SavedThingsProps {
  favourites: BusinessFavourite[];
  dispatch: MarketDispatch;
}

/**
 * `TapShield` has the number of things as its key, so it is mounted anew whenever a removal makes
 * the list shorter.
 */
export const SavedThings = ({ favourites, dispatch }: SavedThingsProps) => (
  <Stack gap={3}>
    <ThemedText variant="heading" accessibilityRole="header">
      Things saved by your business
    </ThemedText>
    {favourites.length === 0 && <ThemedText>Nothing saved yet.</ThemedText>}
    <LongList
      rows={favourites}
      keyOf={favouriteId}
      rowHeight={130}
      renderRow={(favourite) => <SavedThing favourite={favourite} dispatch={dispatch} />}
    />
    <TapShield key={favourites.length} />
  </Stack>
);

/**
 * The favourite's own id, by which it is also removed. A `listingId` would not do, since it
 * identifies a thing only together with its kind.
 */
const favouriteId = ({ id }: BusinessFavourite) => id;

interface SavedThingProps {
  favourite: BusinessFavourite;
  dispatch: MarketDispatch;
}

/**
 * `memo` spares the rows whose favourite is still the same object when the list above is drawn
 * again.
 */
const SavedThing = memo(function SavedThing({ favourite, dispatch }: SavedThingProps) {
  const { id, title, kind } = favourite;
  const { businessId } = useOpenBusiness();
  // Only `refetch` is taken: otherwise each row would be drawn again whenever the list changes.
  const { refetch } = useFavourites(false);
  // Each favourite has a record name of its own. While its write is busy, both buttons of the row
  // are held back, so a search can't start from a thing that is just being removed.
  const { write, busy, failureOf } = useBusinessWrites<{ items: BusinessFavourite[] }>({
    record: `favourite ${id}`,
    query: { refetch },
  });
  const remove = () =>
    write({
      name: 'remove',
      sends: 'REMOVE',
      send: () => removeFavourite(businessId, id),
      // Done means absent from the list: with f1 and f2 saved, removing f1 is done once only f2 is
      // left. An empty list counts as well.
      isDone: ({ items }) => !items.some((one) => one.id === id),
      failureText: 'Could not update saved items.',
    });
  return (
    <Card>
      <Stack gap={2}>
        <ThemedText variant="subheading">{title}</ThemedText>
        <ThemedText variant="bodySmall" tone="muted">
          {`${marketKindLabel(kind)} · Saved earlier, check availability and price again.`}
        </ThemedText>
        <Row gap={2} evenButtons>
          <Button size="sm" about={title} disabled={busy} onPress={() => dispatch({ type: 'foundAgain', favourite })}>
            Find again
          </Button>
          <Button size="sm" variant="secondary" about={title} loading={busy} onPress={() => void remove()}>
            Remove
          </Button>
        </Row>
        {failureOf() && <AnswerAlert tone="alert">{failureOf()}</AnswerAlert>}
      </Stack>
    </Card>
  );
});

/*
 * Saves one found thing and shows by its button whether the business already has it. The same
 * test, `isHeld`, serves both the button and the write, so both agree on what saved means.
 */
import { AnswerAlert, Button } from '@marevo/ui';
import { saveFavourite } from '../../api/calls/businessMarket';
import type { BusinessFavourite, BusinessMarketCard, BusinessMarketQuery } from '../../records/business/marketplace';
import { useOpenBusiness } from '../page/OpenBusinessContext';
import { useBusinessWrites } from '../page/useBusinessWrites';
import { useFavourites } from './useFavourites';

interface SaveForLaterProps {
  card: BusinessMarketCard;
  query: BusinessMarketQuery;
  about: string;
}

/** Keeps something for the business, which then sees it among its saved things. */
export function SaveForLater({ card: { id }, query, about }: SaveForLaterProps) {
  const { businessId } = useOpenBusiness();
  const favourites = useFavourites(false);
  // Kind and id must both match: the same `listingId` under another kind is a different thing.
  const isHeld = ({ items }: { items: BusinessFavourite[] }) =>
    items.some(({ kind, listingId }) => kind === query.kind && listingId === id);
  const { write, busy, failureOf } = useBusinessWrites({ record: `thing ${query.kind} ${id}`, query: favourites });
  const save = () =>
    write({
      name: 'save',
      sends: 'SAVE',
      // The query is sent along with the id. A favourite carries a query, and "Find again" starts
      // from it.
      send: () => saveFavourite(businessId, { query, listingId: id }),
      isDone: isHeld,
      failureText: 'Could not update saved items.',
    });
  // As long as no favourites are known, the thing counts as not saved and the button stays usable.
  const isSaved = favourites.data !== undefined && isHeld(favourites.data);
  return (
    <>
      <Button size="sm" variant="secondary" about={about} loading={busy} disabled={isSaved} onPress={() => void save()}>
        {isSaved ? 'Saved' : 'Save for later'}
      </Button>
      {failureOf() && <AnswerAlert tone="alert">{failureOf()}</AnswerAlert>}
    </>
  );
}

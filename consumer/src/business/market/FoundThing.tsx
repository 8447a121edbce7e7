/*
 * Draws one card of a search result and offers the actions that fit it: a menu for a restaurant,
 * comparison for a thing with a price, saving where the marketplace allows it. Opening a menu and
 * comparing go through `dispatch` into the shared market state, while the two save buttons do
 * their own writes. The query that found the card travels with it, because a menu search and both
 * kinds of saving are built from it.
 */
import { Button, ThemedText } from '@marevo/ui';
import { memo } from 'react';
import type { BusinessMarketCard, BusinessMarketQuery } from '../../records/business/marketplace';
import { canSaveSuppliers } from '../businessPermissions';
import { useOpenBusiness } from '../page/OpenBusinessContext';
import { PictureCard } from '../page/PictureCard';
import { foundPrice } from './foundPrice';
import type { MarketDispatch } from './marketState';
import { SaveForLater } from './SaveForLater';
import { SaveSupplier } from './SaveSupplier';

interface FoundThingProps {
  card: BusinessMarketCard;
  /** The search that found it. */
  query: BusinessMarketQuery;
  /** False in a marketplace that businesses may only look at. */
  canSave: boolean;
  /**
   * Passed as plain flags instead of the whole state, so that `memo` can skip the cards whose
   * flags stay the same when another one is compared.
   */
  isCompared: boolean;
  /**
   * Also false for a card that is already compared once three are chosen. The button therefore
   * looks at `isCompared` too, or nothing could be taken out of a full comparison.
   */
  canCompare: boolean;
  dispatch: MarketDispatch;
}

/** One thing that was found, and what the business can do with it. */
export const FoundThing = memo(function FoundThing(props: FoundThingProps) {
  const { card, query, canSave, isCompared, canCompare, dispatch } = props;
  const { type, id, title, seller, note, sponsored, photo, price } = card;
  const { permissions } = useOpenBusiness();
  // Only null and undefined count as no price, so a price of 0 can still be compared.
  const isPriced = price != null;
  const inWords = [title, seller].filter(Boolean).join(', ');
  // A menu is a search of its own in the same town, narrowed to this restaurant. Words and cursor
  // are left out, since they belong to the search for restaurants.
  const openMenu = () =>
    dispatch({ type: 'searched', query: { kind: 'EATS', cityId: query.cityId, restaurantId: id } });
  return (
    <PictureCard
      photo={photo}
      title={title}
      missing="Picture unavailable"
      buttons={
        <>
          {type === 'RESTAURANT' && (
            <Button size="sm" about={title} onPress={openMenu}>
              See menu
            </Button>
          )}
          {canSave && <SaveForLater card={card} query={query} about={inWords} />}
          {isPriced && (
            <Button
              size="sm"
              variant="secondary"
              about={inWords}
              disabled={!isCompared && !canCompare}
              onPress={() => dispatch({ type: 'compared', card })}
            >
              {isCompared ? 'Remove from comparison' : 'Compare'}
            </Button>
          )}
          {canSave && canSaveSuppliers(permissions) && (
            <SaveSupplier
              isSmall
              seller={{ kind: query.kind, listingId: id, query }}
              name={seller || title}
              thing={seller ? title : undefined}
              done="Supplier saved in My suppliers."
            />
          )}
        </>
      }
    >
      {seller && <ThemedText tone="muted">{seller}</ThemedText>}
      <ThemedText>{`${foundPrice(card)}${isPriced && type === 'ASSET' ? ' asking price' : ''}`}</ThemedText>
      {note && <ThemedText variant="bodySmall">{note}</ThemedText>}
      {sponsored && (
        <ThemedText variant="caption" tone="muted">
          Sponsored
        </ThemedText>
      )}
    </PictureCard>
  );
});

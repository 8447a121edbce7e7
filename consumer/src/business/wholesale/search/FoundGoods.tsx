/*
 * Lists the offers that match the filters, page by page, with price, stock and smallest purchase
 * on each card. Pages come from the paging hook, which takes the offset of the next one from the
 * answer before it. Opening a card dispatches only the offer's id.
 */
import { Button, formatMoneyText, ThemedText } from '@marevo/ui';
import { type Dispatch, memo } from 'react';
import { wholesaleOffers } from '../../../api/calls/businessWholesale';
import type { BusinessWholesaleOffer } from '../../../records/business/wholesale';
import { FoundRows } from '../../page/FoundRows';
import { PictureCard } from '../../page/PictureCard';
import { useBusinessPages } from '../../page/useBusinessPages';
import type { WholesaleEvent, WholesaleSearch } from '../wholesaleState';

interface FoundGoodsProps {
  filters: Extract<WholesaleSearch, { finds: 'goods' }>['filters'];
  search: number;
  dispatch: Dispatch<WholesaleEvent>;
}

export function FoundGoods({ filters, search, dispatch }: FoundGoodsProps) {
  // The search count is in the name besides the filters, so pressing "Find" again with the same
  // words reads again.
  const found = useBusinessPages({
    name: ['wholesale-goods', filters, search],
    // The offset is undefined when no page has given one yet. The limit of 30 comes after the
    // filters, so it would override one set there.
    read: (businessId, offset?: number) => wholesaleOffers(businessId, { ...filters, limit: 30, offset }),
    next: ({ next_offset }) => next_offset,
  });
  return (
    <FoundRows
      found={found}
      rowsOf={offersOf}
      keyOf={offerId}
      renderRow={(offer) => <OfferCard offer={offer} dispatch={dispatch} />}
      rowHeight={188}
      more="More results"
      none="Nothing found. Try other words or another town."
    />
  );
}

/**
 * Kept outside the component, so that FoundRows gets the same function on every render.
 */
const offersOf = ({ offers }: { offers: BusinessWholesaleOffer[] }) => offers;
const offerId = ({ wholesale_offer_id }: BusinessWholesaleOffer) => wholesale_offer_id;

interface OfferCardProps {
  offer: BusinessWholesaleOffer;
  dispatch: Dispatch<WholesaleEvent>;
}

/**
 * The price shown is the one at the smallest quantity. Stock is tested by type, not by truth, so
 * that 0 still reads "0 available now" while an unknown stock shows nothing.
 */
const OfferCard = memo(({ offer, dispatch }: OfferCardProps) => (
  <PictureCard photo={offer.photo_url} title={offer.name}>
    <ThemedText tone="muted">{offer.wholesaler.business_name}</ThemedText>
    <ThemedText variant="numeric">
      {`${formatMoneyText(offer.price_at_minimum.unit_price)} per ${offer.price_per}`}
    </ThemedText>
    {typeof offer.available_trade_units === 'number' && (
      <ThemedText variant="bodySmall">{`${offer.available_trade_units} available now`}</ThemedText>
    )}
    <ThemedText variant="bodySmall">{`Buy at least ${offer.minimum_valid_quantity}`}</ThemedText>
    <Button
      variant="secondary"
      size="sm"
      about={`${offer.name}, ${offer.wholesaler.business_name}`}
      onPress={() => dispatch({ type: 'offerOpened', offerId: offer.wholesale_offer_id })}
    >
      See goods
    </Button>
  </PictureCard>
));

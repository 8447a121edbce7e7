/*
 * Decides what stands between a buyer and the price form: nothing if the product in focus has an
 * offer, otherwise a choice of goods first. Both ways end in PriceEntry, which needs an offer to
 * work with.
 */
import { Stack } from '@marevo/ui';
import { useState } from 'react';
import type { WholesaleRelationship } from '../../records/RegularBuyer';
import type { SellerListingRow } from '../../records/SellerOffer';
import type { BuyerWork } from '../useBuyerWork';
import { ChooseGoods } from './ChooseGoods';
import { ClosePriceForm } from './ClosePriceForm';
import { PriceEntry } from './PriceEntry';
import { type PricedGoods, usePricedGoods } from './usePricedGoods';

interface PriceFormProps {
  buyer: WholesaleRelationship;
  work: BuyerWork;
  /** The product that gets the price. Without it, the shop chooses one first. */
  focused?: PricedGoods;
  onClose: () => void;
}

/** Gives a buyer a price of its own. */
export function PriceForm({ focused, ...form }: PriceFormProps) {
  const [chosen, setChosen] = useState<SellerListingRow>();
  // A product in focus without an offer passes both checks and is left with just the "Close"
  // button, as choosing another product would leave the focus.
  if (focused?.offer) return <PriceEntry {...form} goods={focused} offer={focused.offer} />;
  if (chosen) return <ChosenGoods {...form} row={chosen} />;
  return (
    <Stack>
      {!focused && <ChooseGoods disabled={form.work.isLocked} onChoose={setChosen} />}
      <ClosePriceForm work={form.work} onClose={form.onClose} />
    </Stack>
  );
}

/**
 * A component of its own because usePricedGoods is a hook: PriceForm has no row until one is
 * chosen, and hooks can't be called conditionally.
 */
function ChosenGoods({ row, ...form }: Omit<PriceFormProps, 'focused'> & { row: SellerListingRow }) {
  const { merchant_product_id: merchantProductId, offer } = row;
  const goods = usePricedGoods({ merchantProductId, offerId: offer?.wholesale_offer_id ?? '' }, row);
  return goods.offer && <PriceEntry {...form} goods={goods} offer={goods.offer} />;
}

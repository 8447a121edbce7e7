import { Button, Stack } from '@marevo/ui';
import { useState } from 'react';
import type { WholesaleRelationship } from '../../records/RegularBuyer';
import type { SellerListingRow } from '../../records/SellerOffer';
import type { BuyerWork } from '../useBuyerWork';
import { ChooseGoods } from './ChooseGoods';
import { PriceEntry } from './PriceEntry';
import { type PricedGoods, usePricedGoods } from './usePricedGoods';

interface PriceFormProps {
  buyer: WholesaleRelationship;
  work: BuyerWork;
  /** Else the shop chooses a product first. */
  focused?: PricedGoods;
  onClose: () => void;
}

/** Gives a buyer a price of its own. */
export function PriceForm({ focused, ...form }: PriceFormProps) {
  const [chosen, setChosen] = useState<SellerListingRow>();
  const giveUp = () => {
    form.work.clear();
    form.onClose();
  };
  return (
    <Stack>
      {focused?.offer && <PriceEntry {...form} goods={focused} offer={focused.offer} />}
      {!focused && chosen && <ChosenGoods {...form} row={chosen} />}
      {!focused && !chosen && <ChooseGoods disabled={form.work.isLocked} onChoose={setChosen} />}
      <Button block variant="secondary" disabled={form.work.busy} onPress={giveUp}>
        Close
      </Button>
    </Stack>
  );
}

function ChosenGoods({ row, ...form }: Omit<PriceFormProps, 'focused'> & { row: SellerListingRow }) {
  const { merchant_product_id: merchantProductId, offer } = row;
  const goods = usePricedGoods({ merchantProductId, offerId: offer?.wholesale_offer_id ?? '' }, row);
  return goods.offer && <PriceEntry {...form} goods={goods} offer={goods.offer} />;
}

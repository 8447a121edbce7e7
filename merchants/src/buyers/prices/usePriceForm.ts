import { amountToType, serverNow } from '@marevo/ui';
import { holds, type ShownIn, useRecordForm } from '@marevo/ui/writes';
import { useState } from 'react';
import { type NewNegotiatedPrice, setNegotiatedPrice } from '../../api/calls/sellerShop';
import { accountKey } from '../../api/clientSession';
import type { NegotiatedPrice, RegularBuyers, WholesaleRelationship } from '../../records/RegularBuyer';
import type { WholesaleOfferTerms } from '../../records/SellerOffer';
import { priceDigits, priceInCents } from '../../shared/priceInCents';
import type { BuyerWork } from '../useBuyerWork';

/** How long a price holds. A number stands for days. */
export type Expiry = 'never' | 'keep' | 7 | 30 | 90;

interface PriceFormOptions {
  buyer: WholesaleRelationship;
  offer: WholesaleOfferTerms;
  work: BuyerWork;
}

const DAY_MS = 86_400_000;

const SHOWN: ShownIn<NegotiatedPrice, NewNegotiatedPrice> = {
  wholesale_offer_id: ({ wholesale_offer_id }) => wholesale_offer_id,
  unit_price: ({ unit_price }) => unit_price,
  valid_until: ({ valid_until }) => valid_until,
  expected_version: null,
  expected_offer_version: null,
};

/**
 * What one buyer pays for one offer, while the shop changes it. What the user typed stays when a newer price or offer
 * is read.
 */
export function usePriceForm({ buyer, offer, work }: PriceFormOptions) {
  const { relationship_id: buyerId } = buyer;
  const { wholesale_offer_id: offerId, version: offerVersion } = offer;
  const priceIn = ({ relationships }: Pick<RegularBuyers, 'relationships'>) =>
    relationships
      .find(({ relationship_id }) => relationship_id === buyerId)
      ?.negotiated_prices.find(({ wholesale_offer_id }) => wholesale_offer_id === offerId);
  const special = priceIn({ relationships: [buyer] });
  const version = special?.version ?? null;
  const until = special?.valid_until ?? null;

  const [openedAt] = useState(serverNow);
  const canKeep = until !== null && Date.parse(until) > openedAt;
  const form = useRecordForm<{ price: string; expiry: Expiry }>(
    { price: amountToType(special?.unit_price), expiry: canKeep ? 'keep' : 'never' },
    `${version} ${offerVersion}`,
    [accountKey('special price'), buyerId, offerId],
    // Keeps an unsent price only if none is saved yet: otherwise, it would look like the one in force.
    { keepsUnsent: special === undefined },
  );
  /** The end date that was to be kept has passed while the form was open. */
  const [isEndOver, setIsEndOver] = useState(false);
  const { price, expiry } = form.values;
  const cents = priceInCents(price);

  /** Returns whether the price is saved, and closes the form if it is. */
  const save = async (close: () => void): Promise<boolean> => {
    const end = endOf(expiry, until);
    const isOver = end !== null && Date.parse(end) <= serverNow();
    setIsEndOver(isOver);
    if (isOver) return false;
    const sent = {
      wholesale_offer_id: offerId,
      unit_price: priceDigits(price),
      valid_until: end,
      expected_version: version,
      expected_offer_version: offerVersion,
    };
    return work.write({
      name: 'price',
      sends: [buyerId, offerId, cents, expiry],
      form,
      send: ({ now }) =>
        setNegotiatedPrice(buyerId, { ...sent, expected_version: now ? (priceIn(now)?.version ?? null) : version }),
      isDone: (now) => {
        const saved = priceIn(now);
        return saved?.version !== version && holds(saved, sent, SHOWN);
      },
      isAsSeen: (now) => (priceIn(now)?.version ?? null) === version,
      close,
    });
  };

  return {
    price,
    cents,
    expiry,
    until,
    canKeep,
    /** When the price begins to hold. Left out if it holds already. */
    startsAt: special?.valid_from && Date.parse(special.valid_from) > openedAt ? special.valid_from : undefined,
    isEndOver,
    notice: form.notice,
    type: (text: string) => form.change({ price: text }),
    chooseExpiry: (next: Expiry) => {
      setIsEndOver(false);
      form.change({ expiry: next });
    },
    save,
    /** Drops what the user has typed. */
    clear: form.clear,
  };
}

function endOf(expiry: Expiry, kept: string | null): string | null {
  if (expiry === 'never') return null;
  return expiry === 'keep' ? kept : new Date(serverNow() + expiry * DAY_MS).toISOString();
}

/*
 * Draws the form for one special price: the amount, how long it holds, and the buttons to save or
 * close. usePriceForm holds what is typed and chosen and does the saving, while goods and offer
 * supply the product and the terms that the price is measured against. A failed save leaves the
 * form open and reads the product again, so the next tap goes out with the newest terms.
 */
import {
  AmountInput,
  AnswerAlert,
  Button,
  formatDate,
  formatUgx,
  InlineAlert,
  Row,
  Stack,
  ThemedText,
} from '@marevo/ui';
import { unitLabel } from '@marevo/ui/trade';
import type { WholesaleRelationship } from '../../records/RegularBuyer';
import type { WholesaleOfferTerms } from '../../records/SellerOffer';
import { CommissionEstimate0211 } from '../../selling/commission/CommissionEstimate0211';
import { priceInCents } from '../../shared/priceInCents';
import { isActive } from '../buyerState';
import type { BuyerWork } from '../useBuyerWork';
import { ClosePriceForm } from './ClosePriceForm';
import type { PricedGoods } from './usePricedGoods';
import { type Expiry, usePriceForm } from './usePriceForm';

interface PriceEntryProps {
  buyer: WholesaleRelationship;
  goods: PricedGoods;
  /**
   * Passed beside goods, whose own offer can be missing; callers check it first, so the form can
   * rely on having terms.
   */
  offer: WholesaleOfferTerms;
  work: BuyerWork;
  onClose: () => void;
}

/**
 * The numbers are days. 'keep' is offered only when the form says there is an end date to keep.
 */
const EXPIRIES: [Expiry, string][] = [
  ['never', 'Until I change it'],
  [7, '7 days'],
  [30, '30 days'],
  [90, '90 days'],
  ['keep', 'Keep end date'],
];

/** The price of one product for one buyer, and how long it holds. */
export function PriceEntry({ buyer, goods, offer, work, onClose }: PriceEntryProps) {
  const form = usePriceForm({ buyer, offer, work });
  const { price, cents, expiry, until, startsAt, notice } = form;
  // The normal price and each tier. With 10,000 and a tier of 9,000, the warning starts above
  // 9,000, so 9,000.01 brings it up. A price that can't be read counts as 0, and then any amount
  // above zero warns.
  const usual = [offer, ...offer.tiers].map(({ unit_price }) => priceInCents(unit_price) ?? 0);
  const unit = unitLabel(offer.trade_unit);
  // Also locked while the product is read again, since the terms on show may be about to change.
  const isLocked = work.isLocked || goods.query.isFetching;
  // The typed price stays in place on failure: refused against version 1, it can be sent again
  // against version 2 with one more tap.
  const save = async () => {
    // Saving may have failed because the shop's own terms have changed.
    if (!(await form.save(onClose))) void goods.query.refetch();
  };
  /** Clears a new price, which would otherwise stay in the form: opened again, it would look like the one in force. */
  const giveUp = () => {
    // ClosePriceForm has cleared the work by now, so what is left to drop is the form's own entry.
    // Turning to another page does not come through here and keeps the entry.
    form.clear();
    onClose();
  };
  return (
    <Stack>
      <Stack gap={1}>
        <ThemedText variant="subheading">{goods.name}</ThemedText>
        <ThemedText>{`Normal price: ${formatUgx(offer.unit_price)} for one ${unit}`}</ThemedText>
      </Stack>
      <AmountInput
        aboveZero
        cents
        isGiven
        label={`Price for ${buyer.buyer} for one ${unit} (UGX)`}
        value={price}
        editable={!isLocked}
        onChange={form.type}
      />
      {cents !== undefined && cents > Math.min(...usual) && (
        <InlineAlert tone="warning">
          This price replaces the normal and bigger-order prices for this buyer, even when those prices are lower.
        </InlineAlert>
      )}
      {goods.product && (
        <CommissionEstimate0211 wholesale merchantProductId={goods.product.merchantProductId} price={price} />
      )}
      <Stack gap={2}>
        <ThemedText variant="subheading">How long?</ThemedText>
        <Row wrap gap={2}>
          {EXPIRIES.filter(([one]) => one !== 'keep' || form.canKeep).map(([one, label]) => (
            <Button
              key={one}
              size="sm"
              variant={one === expiry ? 'primary' : 'secondary'}
              selected={one === expiry}
              disabled={isLocked}
              onPress={() => form.chooseExpiry(one)}
            >
              {label}
            </Button>
          ))}
        </Row>
        {expiry === 'keep' && until && <ThemedText tone="muted">{`Until ${formatDate(until)}`}</ThemedText>}
        {startsAt && <ThemedText tone="muted">{`Starts ${formatDate(startsAt)}`}</ThemedText>}
      </Stack>
      {form.isEndOver && <AnswerAlert tone="alert">The end date has passed. Choose how long.</AnswerAlert>}
      {notice && !work.failure && <InlineAlert tone="warning">{notice}</InlineAlert>}
      <Button
        block
        size="lg"
        icon="check"
        loading={work.busy}
        disabled={isLocked || cents === undefined || !goods.isPriceable || !isActive(buyer)}
        onPress={() => void save()}
      >
        Save special price
      </Button>
      <ClosePriceForm work={work} onClose={giveUp} />
    </Stack>
  );
}

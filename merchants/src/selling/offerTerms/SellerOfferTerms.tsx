/*
 * Chooses between the editor card and a read-only list of the same wholesale terms. The card
 * appears only with `canEdit` and an offer that operations has not hidden. Otherwise `factsOf`
 * turns the offer into labelled facts, with an alert above them if it is hidden.
 */
import { InlineAlert, KeyValueList, Stack, ThemedText } from '@marevo/ui';
import { unitLabel } from '@marevo/ui/trade';
import type { WholesaleOfferTerms } from '../../records/SellerOffer';
import { OfferEditorCard, type OfferEditorCardProps } from './OfferEditorCard';

interface SellerOfferTermsProps extends OfferEditorCardProps {
  canEdit: boolean;
}

/** On which terms a shop sells one of its products wholesale, to read or to change. */
export function SellerOfferTerms({ canEdit, ...editor }: SellerOfferTermsProps) {
  const { offer } = editor;
  // Stays undefined without an offer, so a shop with `canEdit` still gets the card for a product
  // it does not sell wholesale yet.
  const hidden = offer?.hidden_by_operations;
  if (canEdit && !hidden) return <OfferEditorCard {...editor} />;
  return (
    <Stack gap={3}>
      {hidden && <InlineAlert tone="alert">{hidden.reason || 'Hidden by Marevo'}</InlineAlert>}
      {offer ? <KeyValueList items={factsOf(offer)} /> : <ThemedText tone="muted">Not selling wholesale.</ThemedText>}
    </Stack>
  );
}

/**
 * Tiers of 10 at 9000 and 20 at 8500 read "10+ : 9000, 20+ : 8500"; no tiers join to an empty
 * text, which becomes "None".
 */
const factsOf = (offer: WholesaleOfferTerms) => [
  { label: 'Wholesale price (UGX)', value: offer.unit_price },
  { label: 'Sold by', value: unitLabel(offer.trade_unit) },
  { label: 'Smallest order', value: offer.min_order_quantity ?? 1 },
  { label: 'Order groups', value: offer.order_multiple ?? 1 },
  {
    label: 'Quantity prices',
    value: offer.tiers.map(({ min_quantity, unit_price }) => `${min_quantity}+ : ${unit_price}`).join(', ') || 'None',
  },
  { label: 'Buyers', value: offer.visibility === 'RELATIONSHIP_ONLY' ? 'My buyers only' : 'All buying merchants' },
  { label: 'Wholesale', value: offer.enabled ? 'On' : 'Off' },
];

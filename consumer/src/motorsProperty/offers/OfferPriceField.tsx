/*
 * Binds the amount input to the rules of the offer's market and currency.
 */
import { AmountInput } from '@marevo/ui';
import type { AssetVertical } from '../../records/assets/AssetListing';
import { offerAmount } from './offerPrice';

interface OfferPriceFieldProps {
  vertical: AssetVertical;
  /** Stands before the currency. */
  label: string;
  currency: string;
  value: string;
  onChange: (typed: string) => void;
  editable: boolean;
}

/**
 * `offerAmount` is also what `typedOffer` reads with, so the field and the reading agree on
 * whether hundredths are allowed.
 */
export const OfferPriceField = ({ vertical, label, currency, ...field }: OfferPriceFieldProps) => (
  <AmountInput aboveZero {...field} {...offerAmount(vertical, currency)} label={`${label} (${currency})`} />
);

import { TextInput } from '@marevo/ui';
import type { AssetVertical } from '../../records/assets/AssetListing';
import { motorPrice } from '../facts/motorPrice';
import { cleanPropertyOfferPrice, validMotorOfferPrice, validPropertyOfferPrice } from './offerPrice';

export const validOfferPrice = (vertical: AssetVertical, price: string, currency: string): boolean =>
  vertical === 'PROPERTY' ? validPropertyOfferPrice(price, currency) : validMotorOfferPrice(price, currency);

interface OfferPriceFieldProps {
  vertical: AssetVertical;
  /** Stands before the currency. */
  label: string;
  currency: string;
  value: string;
  onChange: (price: string) => void;
  editable: boolean;
}

/** Takes a price, and shows below it how much that is. */
export function OfferPriceField({ vertical, label, currency, value, onChange, editable }: OfferPriceFieldProps) {
  const hasCents = vertical === 'PROPERTY' && currency !== 'UGX';
  return (
    <TextInput
      label={`${label} (${currency})`}
      value={value}
      onChangeText={(typed) => onChange(cleanPropertyOfferPrice(typed, hasCents ? currency : 'UGX'))}
      inputMode={hasCents ? 'decimal' : 'numeric'}
      editable={editable}
      helperText={validOfferPrice(vertical, value, currency) ? motorPrice(value, currency) : undefined}
    />
  );
}

import {
  Button,
  CustomizationPicker,
  type CustomizationValue,
  customizationExtra,
  customizationProblem,
  formatUgx,
  Stack,
  ThemedText,
} from '@marevo/ui';
import { useQuery } from '@tanstack/react-query';
import type { ReactNode } from 'react';
import { effectiveChoices } from './effectiveChoices';
import { OfferTypeFacts } from './OfferTypeFacts';
import { offerTypeQuery } from './offerTypeQuery';

interface OfferTypeProps {
  merchantProductId: string;
  /** What each piece costs without options, in UGX. */
  price: string;
  /** The buyer's choices, by option. */
  value: CustomizationValue;
  onChange: (value: CustomizationValue) => void;
  /** Draws the controls to buy, with the choices that count, what they still lack, and what a piece costs with them. */
  renderPurchase?: (choices: CustomizationValue, problem: string | undefined, pieceCost: number) => ReactNode;
}

/** What kind of offer it is and its options. Nothing can be bought before these are known. */
export function OfferType0161({ merchantProductId, price, value, onChange, renderPurchase }: OfferTypeProps) {
  const { data: offer, isLoading, isError, isFetching, refetch } = useQuery(offerTypeQuery(merchantProductId));

  if (isError || !offer?.product_type) {
    if (!renderPurchase) return null;
    if (isLoading) {
      return (
        <ThemedText tone="muted" accessibilityLiveRegion="polite">
          Loading item choices…
        </ThemedText>
      );
    }
    return (
      <Stack gap={2}>
        <ThemedText accessibilityRole="alert">Could not load item choices.</ThemedText>
        <Button variant="secondary" icon="refresh" loading={isFetching} onPress={() => void refetch()}>
          Try again
        </Button>
      </Stack>
    );
  }

  const options = offer.customization?.options ?? [];
  const choices = effectiveChoices(options, value);
  const extra = customizationExtra(options, choices);
  const pieceCost = Number(price) + extra;
  return (
    <Stack gap={3}>
      <OfferTypeFacts offer={offer} />
      {options.length > 0 && (
        <Stack gap={2}>
          <ThemedText variant="subheading">Choose your options</ThemedText>
          <CustomizationPicker options={options} value={choices} onChange={onChange} largeChoices />
          {extra > 0 && <ThemedText>{`${formatUgx(pieceCost)} each with these options`}</ThemedText>}
        </Stack>
      )}
      {renderPurchase?.(choices, customizationProblem(options, choices), pieceCost)}
    </Stack>
  );
}

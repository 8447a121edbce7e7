import { Button, ChoiceCard, InlineAlert, StepSection, TapShield, ThemedText } from '@marevo/ui';
import { PlaceProblem } from '../../places/PlaceProblem';
import { MissingPart } from '../MissingPart';
import type { Checkout } from '../useCheckout';
import { IntercityPickupPoints } from './IntercityPickupPoints';
import { farShops, farShopText, MODE_ICONS, MODE_LABELS, modeHint } from './modeTexts';
import { ShopPlaces } from './ShopPlaces';
import { shownModes } from './shownModes';

/** The first step: how the customer gets the order. */
export function ReceivingStep({ checkout }: { checkout: Checkout }) {
  const { kind, choices, choose, anyQuote, lastQuote, online, doorQuote, pickupQuote, places } = checkout;
  const { showsOtherWays, showOtherWays } = checkout;
  const isFood = kind === 'food';
  // Any delivery price names the shops' cities, so this stays on screen while another price is asked for.
  const { service_by_merchant: shops } =
    [lastQuote, doorQuote.data, pickupQuote.data].find((quote) => quote?.service_by_merchant?.length) ?? {};
  // That price may have been for another place, while nobody delivers to this one.
  const knowsShops = shops !== undefined && !doorQuote.isLoadingError;
  const isPricing = places.nearby === 'finding' || doorQuote.isLoading || pickupQuote.isLoading;
  const isInterCity = [anyQuote, doorQuote.data, pickupQuote.data].some((quote) => quote?.inter_city);
  const modes = shownModes({
    chosen: choices.mode,
    // A transfer between cities names no place: the goods would wait in the customer's own town.
    isInterCity: isInterCity && places.isInOwnTown,
    isShort: isFood && !showsOtherWays,
  });
  const prices = {
    kind,
    online,
    door: doorQuote,
    pickup: pickupQuote,
    nearby: places.nearby,
    byMerchant: choices.byMerchant,
    hasOtherPoints: places.pickupPoints.length > 1 || places.nearby === 'placeMissing',
    isInterCity,
    shops: shops ?? [],
  };
  const far = farShops(prices.shops);
  return (
    <StepSection step={1} title={isFood ? 'Receive your food' : 'How will you get it?'}>
      {modes.map((mode) => (
        <ChoiceCard
          key={mode}
          icon={MODE_ICONS[mode]}
          label={MODE_LABELS[mode][kind]}
          hint={modeHint(mode, prices)}
          selected={mode === choices.mode}
          onPress={() => choose({ type: 'mode', mode })}
          testID={`mode-${mode}`}
        />
      ))}
      {isFood && (
        <Button variant="secondary" expanded={showsOtherWays} onPress={() => showOtherWays(!showsOtherWays)}>
          {showsOtherWays ? 'Hide other ways' : 'Other ways to receive'}
        </Button>
      )}
      {choices.mode === 'MERCHANT' && (
        <ThemedText variant="bodySmall" tone="muted">
          No delivery fee: you collect from the merchant with your PIN.
        </ThemedText>
      )}
      {choices.mode === 'MERCHANT' && !knowsShops && !isPricing && <ShopPlaces items={checkout.cart?.items ?? []} />}
      {far.length > 0 && (
        <InlineAlert tone="warning">{far.map((shop) => farShopText(shop, choices.mode)).join('\n')}</InlineAlert>
      )}
      {choices.mode === 'PUDO_TRANSFER' && (
        <MissingPart taps={checkout.missed.place}>
          <IntercityPickupPoints checkout={checkout} />
        </MissingPart>
      )}
      <PlaceProblem title="My places" />
      {/* The button, or a way that comes late, has moved another one under the finger: a tap must not choose it. */}
      <TapShield key={modes.join(' ')} />
    </StepSection>
  );
}

/*
 * Asks for the price, shows what the seller will receive, and holds the delivery options. These
 * are folded in two levels: who pays is behind the first ShowMore, and the packed size behind a
 * second one inside it. Every input writes through the view's change, and the amounts are worked
 * out by YouReceive from the price, fee percent and delivery choice.
 */
import { AmountInput, Button, NumberInput, Section, Stack, ThemedText } from '@marevo/ui';
import type { PackedMeasurements } from '../../records/selling/PersonalListing';
import { YouReceive } from '../fees/YouReceive';
import { Choices } from './Choices';
import { ShowMore } from './ShowMore';
import type { ListingFormView } from './useListingForm';

export function PriceStep({ view }: { view: ListingFormView }) {
  const { isPart, values, choices, form, work, change } = view;
  // The field prefers the price in form.changes and falls back to the one in values; YouReceive is
  // always given the one in values.
  return (
    <Section title={isPart ? '4. How much do you want?' : '3. Set your price'}>
      <AmountInput
        aboveZero
        label="Price (UGX)"
        value={form.changes.price ?? values.price}
        editable={!work.busy}
        onChange={(price) => change({ price })}
      />
      <YouReceive
        price={values.price}
        percent={choices?.platform_fee_percent}
        sellerPaysDelivery={values.sellerPaysDelivery}
      />
      <ShowMore view={view} part="delivery" show="Delivery options" hide="Hide delivery options" />
      {form.shown.delivery && <DeliveryOptions view={view} />}
    </Section>
  );
}

/**
 * Choices works with strings, so the yes-or-no value sellerPaysDelivery is translated both ways:
 * true selects SELLER, and tapping BUYER gives false.
 */
const PAYERS = [
  { value: 'BUYER', label: 'The buyer pays' },
  { value: 'SELLER', label: 'I cover delivery' },
];

function DeliveryOptions({ view }: { view: ListingFormView }) {
  const { values, choices, form, work, change } = view;
  const { sellerPaysDelivery } = values;
  // The choice is also shown when the seller already pays although this is not allowed, so it can
  // be switched back. After that, the plain sentence takes its place.
  return (
    <Stack>
      {choices?.seller_delivery_subsidy_allowed || sellerPaysDelivery ? (
        <Stack gap={2}>
          <ThemedText variant="subheading">Who pays delivery?</ThemedText>
          <Choices
            options={PAYERS}
            value={sellerPaysDelivery ? 'SELLER' : 'BUYER'}
            disabled={work.busy}
            onChoose={(payer) => change({ sellerPaysDelivery: payer === 'SELLER' })}
          />
        </Stack>
      ) : (
        <ThemedText>The buyer pays delivery.</ThemedText>
      )}
      <ShowMore view={view} part="packedSize" show="Add packed size and weight" hide="Hide packed size" />
      {form.shown.packedSize && <PackedSize view={view} />}
    </Stack>
  );
}

/**
 * Pairs each key with its label, in the order the fields are drawn. The type rejects a key that
 * PackedMeasurements does not have.
 */
const MEASURES: [keyof PackedMeasurements, string][] = [
  ['weightKg', 'Weight (kg)'],
  ['lengthCm', 'Length (cm)'],
  ['widthCm', 'Width (cm)'],
  ['heightCm', 'Height (cm)'],
];

/**
 * Typing “2,5” as the weight stores “2.5” and keeps the other measures. With nothing measured yet,
 * the spread adds no keys and the object starts with that one field. Clearing sends null for the
 * whole set instead of blanking four fields, and the inputs then show empty text.
 */
const PackedSize = ({ view: { values, work, change } }: { view: ListingFormView }) => (
  <Stack gap={3}>
    <ThemedText tone="muted">Measure the item with its packaging to help Marevo find suitable transport.</ThemedText>
    {MEASURES.map(([name, label]) => (
      <NumberInput
        key={name}
        label={label}
        value={values.packed?.[name] ?? ''}
        editable={!work.busy}
        // Some keypads have only a comma.
        onChangeText={(text) => change({ packedMeasurements: { ...values.packed, [name]: text.replace(',', '.') } })}
      />
    ))}
    <Button variant="secondary" size="sm" disabled={work.busy} onPress={() => change({ packedMeasurements: null })}>
      Clear packed measurements
    </Button>
  </Stack>
);

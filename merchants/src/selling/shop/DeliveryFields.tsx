/*
 * Renders the delivery section of the shop's settings as controlled fields: the values come from
 * `form`, and a choice goes back through `change` as a partial update, so nothing is saved here.
 * The answer to the second question decides what follows. "Yes" mounts `FreeDelivery`, which loads
 * the places on offer and passes them to two `PlaceChoice` lists; "No" shows a warning if the shop
 * had offered free delivery until now. `isLocked` disables the inputs but leaves the button that
 * unfolds the extra rules usable.
 */
import {
  AmountInput,
  Button,
  failureOf,
  InlineAlert,
  LoadError,
  Select,
  Stack,
  TextInput,
  ThemedText,
} from '@marevo/ui';
import { useQuery } from '@tanstack/react-query';
import { useState } from 'react';
import { profileDestinations } from '../../api/calls/sellerShop';
import { useBuyer } from '../../session/useBuyer';
import { Choices } from '../../shared/Choices';
import { PlaceChoice } from './PlaceChoice';
import type { SectionFieldsProps } from './SectionEditor';

interface DeliveryFieldsProps extends SectionFieldsProps {
  /** Whether the shop has delivered free of charge until now. */
  wasOffered: boolean;
}

/**
 * `as const` keeps 'no' and 'yes' as literal types, which is what `payfd` in `ShopForm` accepts;
 * plain strings would not fit there.
 */
const WHO_PAYS = [
  { value: 'no', label: 'Buyer pays' },
  { value: 'yes', label: 'I pay (from my money)' },
] as const;

const NO_OR_YES = [
  { value: 'no', label: 'No' },
  { value: 'yes', label: 'Yes' },
] as const;

/** Who pays the platform's delivery, and whether the shop brings goods itself for nothing. */
export function DeliveryFields({ wasOffered, ...fields }: DeliveryFieldsProps) {
  // `fields` is also kept whole, because `FreeDelivery` takes the same three props.
  const { form, change, isLocked } = fields;
  return (
    <>
      <Choices
        stacked
        title="Who pays Marevo delivery?"
        options={WHO_PAYS}
        value={form.payfd}
        disabled={isLocked}
        onChoose={(payfd) => change({ payfd })}
      />
      <Choices
        stacked
        title="Do you deliver goods yourself for free?"
        options={NO_OR_YES}
        value={form.fd}
        disabled={isLocked}
        onChoose={(fd) => change({ fd })}
      />
      {form.fd === 'yes' && <FreeDelivery {...fields} />}
      {form.fd === 'no' && wasOffered && (
        <InlineAlert tone="warning">Saving removes your own free-delivery conditions.</InlineAlert>
      )}
    </>
  );
}

/**
 * Without `as const` these values are plain strings, so the `Select` below turns its answer back
 * into 'yes' or 'no' before it calls `change`.
 */
const WHO_QUALIFIES = [
  { value: 'no', label: 'All qualifying buyers' },
  { value: 'yes', label: 'Only buyers I choose' },
];

/**
 * Mounted while `fd` is 'yes'. Switching to "No" and back folds the extra rules again, but the
 * amount, places and terms survive, since they live in the parent's form.
 */
function FreeDelivery({ form, change, isLocked }: SectionFieldsProps) {
  const { key, isReady } = useBuyer();
  const [showsMore, setShowsMore] = useState(false);
  // The buyer's key is part of the query key, so that one account's places are not served from the
  // cache to another. Nothing is requested until `isReady`.
  const places = useQuery({
    queryKey: ['wholesale-profile-destinations', ...key],
    queryFn: profileDestinations,
    enabled: isReady,
  });
  // Before the answer comes, or if the first read fails, both are undefined and the lists below
  // are empty. Places that were chosen earlier still show then, under "Saved city" or "Saved
  // pickup point", and stay in the form.
  const { cities, stations } = places.data ?? {};
  const shared = { disabled: isLocked, isLoading: places.isLoading };
  return (
    <>
      <AmountInput
        cents
        isGiven
        label="Free delivery from (UGX, empty = any)"
        value={form.fdmin}
        editable={!isLocked}
        onChange={(fdmin) => change({ fdmin })}
      />
      <Stack gap={3}>
        <ThemedText variant="subheading">Where do you deliver free?</ThemedText>
        {places.isError && <LoadError compact {...failureOf(places)} />}
        <PlaceChoice
          {...shared}
          label="Choose a town or city"
          prompt="Choose city"
          unknown="Saved city"
          places={(cities ?? []).map(({ city_id, name }) => ({ id: city_id, name, label: name }))}
          chosen={form.fdcities}
          onChange={(fdcities) => change({ fdcities })}
        />
        <PlaceChoice
          {...shared}
          label="Choose a pickup point"
          prompt="Choose pickup point"
          unknown="Saved pickup point"
          places={(stations ?? []).map(({ station_id, operator_name, address }) => ({
            id: station_id,
            name: operator_name,
            label: `${operator_name} · ${address}`,
          }))}
          chosen={form.fdstations}
          onChange={(fdstations) => change({ fdstations })}
        />
      </Stack>
      <Button variant="secondary" expanded={showsMore} onPress={() => setShowsMore(!showsMore)}>
        {showsMore ? 'Hide extra delivery rules' : 'Other delivery rules'}
      </Button>
      {showsMore && (
        <>
          <Select
            label="Who gets free delivery?"
            options={WHO_QUALIFIES}
            value={form.fdrel}
            disabled={isLocked}
            onValueChange={(chosen) => change({ fdrel: chosen === 'yes' ? 'yes' : 'no' })}
          />
          <TextInput
            multiline
            label="Other delivery rules"
            value={form.fdterms}
            editable={!isLocked}
            onChangeText={(fdterms) => change({ fdterms })}
          />
        </>
      )}
    </>
  );
}

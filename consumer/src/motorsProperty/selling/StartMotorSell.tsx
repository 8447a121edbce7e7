/*
 * Asks for the kind of property or vehicle and for its owner, then starts the draft. All answers
 * live in the one object from useNewListing, which is handed down to every part, so both forms
 * follow the same rules for busy, pending and missing. A property has both questions on one page,
 * a vehicle takes them in two steps. While a request is running or pending the answers are locked,
 * and the start button becomes the way to try again.
 */
import { AnswerAlert, Button, Card, InlineAlert, IntoView, Screen, Stack, TextInput, ThemedText } from '@marevo/ui';
import { useNavigation } from '@react-navigation/native';
import { useState } from 'react';
import { isAssistedCommerce } from '../../api/clientSession';
import type { ConsumerNavigation } from '../../navigation/ConsumerScreen';
import type { AssetVertical } from '../../records/assets/AssetListing';
import { AskBeforeLeaving } from '../../shared/AskBeforeLeaving';
import { PROPERTY_KINDS } from '../sellingWords/propertyKinds';
import { ChoiceButtons } from './ChoiceButtons';
import { type NewListing, useNewListing } from './useNewListing';
import { VehicleKinds } from './VehicleKinds';

/** Asks what is for sale and whose it is, and begins the listing as a draft on the server. */
export function StartMotorSell({ vertical }: { vertical: AssetVertical }) {
  // The guard and the form must share this object: the guard asks by its isUnsaved and calls its
  // forget when the seller leaves.
  const listing = useNewListing(vertical);
  return (
    <>
      <AskBeforeLeaving when={listing.isUnsaved} onLeave={listing.forget} />
      {vertical === 'PROPERTY' ? <StartProperty listing={listing} /> : <StartVehicle listing={listing} />}
    </>
  );
}

/**
 * The two questions can be answered in either order. Nothing here checks them; what is still
 * lacking reaches the start button as listing.missing.
 */
function StartProperty({ listing }: { listing: NewListing }) {
  const { kind, choose, busy, isPending } = listing;
  return (
    <Screen title="Sell a property" subtitle="Sell as yourself, without a business account." width="reading">
      <Card>
        <Stack gap={3}>
          <ThemedText variant="subheading">What are you selling?</ThemedText>
          <ChoiceButtons
            choices={PROPERTY_KINDS}
            value={kind}
            disabled={busy || isPending}
            onChange={(next) => choose({ kind: next })}
          />
        </Stack>
      </Card>
      <Card>
        <Stack gap={3}>
          <ThemedText variant="subheading">Do you own this property?</ThemedText>
          <Ownership
            listing={listing}
            own="I own it"
            other="Selling for the owner"
            who="Who authorised you to sell it?"
          />
        </Stack>
      </Card>
      <ThemedText>Next: add clear pictures of your property.</ThemedText>
      <Start listing={listing} again="Retry draft request" />
      <OwnListings listing={listing} vertical="PROPERTY" label="Open my listings" />
    </Screen>
  );
}

/**
 * Choosing a picture leads straight to the owner, without a button in between. The way back to the
 * kinds is offered only while no request is pending, since the kinds would be locked then.
 */
function StartVehicle({ listing }: { listing: NewListing }) {
  const { kind, choose, busy, isPending, online } = listing;
  // With a request pending, the page opens at the owner, because the button to try again is there.
  // Opening at the kinds would show locked pictures and no way on. The value is read at the first
  // render only.
  const [step, setStep] = useState<'TYPE' | 'OWNER'>(isPending ? 'OWNER' : 'TYPE');
  // The kind is gone if the seller has opened the new draft from another page.
  const isFirst = step === 'TYPE' || kind === undefined;
  return (
    <Screen title="Sell a vehicle" subtitle={isFirst ? '1. What are you selling?' : '2. Who owns it?'} width="reading">
      {isFirst ? (
        <VehicleKinds
          value={kind}
          disabled={busy || isPending}
          onChoose={(next) => {
            // Both calls are needed. Without a kind the first page stays, whatever the step says,
            // and without the step the choice would be marked but lead nowhere.
            choose({ kind: next });
            setStep('OWNER');
          }}
        />
      ) : (
        <IntoView>
          <Stack gap={4}>
            <ThemedText variant="heading">Is this your vehicle?</ThemedText>
            <Ownership
              listing={listing}
              own="Yes, it is mine"
              other="I am selling for someone"
              who="Who gave you permission to sell?"
            />
            {!online && <InlineAlert tone="warning">Connect to save your vehicle.</InlineAlert>}
            <Start listing={listing} again="Try saving again" />
            {!isPending && (
              <Button variant="secondary" disabled={busy} onPress={() => setStep('TYPE')}>
                Change vehicle type
              </Button>
            )}
          </Stack>
        </IntoView>
      )}
      <OwnListings listing={listing} vertical="MOTORS" label="My vehicles" />
    </Screen>
  );
}

interface OwnershipProps {
  listing: NewListing;
  own: string;
  other: string;
  /** Asked of somebody who sells for another person. */
  who: string;
}

/**
 * isOwner has three states: undefined marks neither choice, true marks the first, and false marks
 * the second and opens the field for the statement. Comparing with false keeps that field away
 * until the question has been answered.
 */
function Ownership({
  listing: { isOwner, statement, choose, explain, busy, isPending },
  own,
  other,
  who,
}: OwnershipProps) {
  // Pending can outlast busy, as after a request that has stopped without an answer to settle it.
  // The answers stay locked then too, so that they don't change before the next try.
  const isLocked = busy || isPending;
  return (
    <>
      {isAssistedCommerce() && <ThemedText>Ask the customer, and choose their answer.</ThemedText>}
      <ChoiceButtons
        choices={[
          ['OWNER', own],
          ['OTHER', other],
        ]}
        value={isOwner === undefined ? undefined : isOwner ? 'OWNER' : 'OTHER'}
        disabled={isLocked}
        onChange={(choice) => choose({ isOwner: choice === 'OWNER' })}
      />
      {isOwner === false && (
        <TextInput label={who} multiline value={statement} editable={!isLocked} onChangeText={explain} />
      )}
    </>
  );
}

/**
 * Being offline disables the button, while a missing answer is given to it as a reason to wait.
 * The wording for another try appears only when a request is pending and none is running, so the
 * text doesn't switch during the first one.
 */
const Start = ({ listing, again }: { listing: NewListing; again: string }) => (
  <Stack gap={3}>
    {listing.problem && <AnswerAlert tone="alert">{listing.problem}</AnswerAlert>}
    <Button block disabled={!listing.online} waitsFor={listing.missing} loading={listing.busy} onPress={listing.start}>
      {listing.isPending && !listing.busy ? again : 'Start with photos'}
    </Button>
  </Stack>
);

interface OwnListingsProps {
  listing: NewListing;
  vertical: AssetVertical;
  label: string;
}

/**
 * Uses replace, so this page leaves the navigation stack and going back from the listings doesn't
 * return to the form. It is blocked while a request runs.
 */
function OwnListings({ listing, vertical, label }: OwnListingsProps) {
  const navigation = useNavigation<ConsumerNavigation>();
  return (
    <Button
      block
      variant="secondary"
      disabled={listing.busy}
      onPress={() => navigation.replace('AssetWorkspace', { vertical, section: 'selling' })}
    >
      {label}
    </Button>
  );
}

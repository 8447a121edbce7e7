/*
 * Shows a summary of the listing, a warning for each thing that is missing, the differences to
 * explain, and the buttons that send it. ReviewStage works out the reasons and hands them to
 * Sending in two groups. Missing details and papers hold back both ways of sending, while place,
 * photo, price and unexplained differences hold back only the main button. Sending adds the two
 * confirmations and passes one shared payload to the editor's run, either to submit the listing or
 * to ask for an assisted review.
 */
import {
  Button,
  Card,
  codeWords,
  DiscoveryPhoto,
  InlineAlert,
  LoadError,
  lookUp,
  placeText,
  Stack,
  TextInput,
  ThemedText,
  TOKENS,
} from '@marevo/ui';
import { useState } from 'react';
import { StyleSheet } from 'react-native';
import { getApiBaseUrl } from '../../api/baseUrl';
import { requestAssistedReview, submitListing } from '../../api/calls/assetSelling';
import { isAssistedCommerce } from '../../api/clientSession';
import { factNumber } from '../facts/motorFact';
import { motorPrice } from '../facts/motorPrice';
import { PROPERTY_PHOTOS } from '../sellingWords/propertyFields';
import { fieldLabel } from './AnswerControl';
import { isUnfinished } from './listingAnswers';
import type { ListingEditor } from './useListingEditor';
import { useListingPapers } from './useListingPapers';

/** The last look at a listing before it goes to Marevo. */
export function ReviewStage({ editor }: { editor: ListingEditor }) {
  // The explanation lives in the editor, not here: the text typed under the differences is the
  // same one that Sending reads and puts in its payload.
  const { data, isVehicle, noun, photos, read, explained, explanation, canType } = editor;
  const { completeness, inconsistencies } = data;
  const papers = useListingPapers(editor);
  // Without completeness data the list is empty, so no warning about details appears.
  const missingFields = completeness?.missingFields ?? [];
  const differences = inconsistencies ?? [];
  // Checked for vehicles only, and one of the two is enough. Spaces don't count: a blank district
  // with a town filled in passes, two blank ones don't.
  const isPlaced = !isVehicle || Boolean(read('district').trim() || read('town').trim());
  // A price that factNumber gives nothing for counts as 0 and fails like a real 0, so only an
  // amount above 0 passes.
  const isPriced = (factNumber(data.listing.asking_price) ?? 0) > 0;
  // Either false or one sentence that names all the missing fields by their labels. False is what
  // the filter for the warnings drops, and what lets the buttons through.
  const noDetails =
    missingFields.length > 0 &&
    `Missing details: ${missingFields.map((field) => fieldLabel(editor, field)).join(', ')}.`;
  const noPapers = papers.missing.length > 0 && `Required documents: ${papers.missing.map(codeWords).join(', ')}`;
  // The order matters. All the reasons that apply are shown as warnings, but the main button gets
  // only the first: a vehicle without place, photo and price shows three warnings, and its button
  // asks for the district or town.
  const noOffer = [
    !isPlaced && 'Add the district or town where your vehicle is.',
    photos.length === 0 && `Add a ${noun} photo first.`,
    !isPriced && 'Set your asking price first.',
  ];
  // The texts differ from one another, which is why each can serve as its own key in the list
  // below.
  const warnings = [noDetails, ...noOffer, noPapers].filter((text) => text !== false);
  return (
    <>
      <Summary editor={editor} />
      {warnings.map((text) => (
        <InlineAlert key={text} tone="warning">
          {text}
        </InlineAlert>
      ))}
      {papers.failure && <LoadError compact {...papers.failure} />}
      {differences.length > 0 && (
        <Card>
          <Stack gap={3}>
            {differences.map((text) => (
              <ThemedText key={text}>{text}</ThemedText>
            ))}
            <TextInput
              label="Explain the differences or correct the details"
              multiline
              value={explained}
              editable={canType}
              onChangeText={(text) => explanation.change({ text })}
            />
          </Stack>
        </Card>
      )}
      <Sending
        // What was confirmed holds for this version only.
        key={data.listing.version}
        editor={editor}
        isKnown={papers.isKnown}
        incomplete={noDetails || noPapers}
        unready={
          noOffer.find(Boolean) || (differences.length > 0 && !explained.trim() && 'Explain the differences above.')
        }
      />
    </>
  );
}

/**
 * Title, price and terms come from the listing's data, the place from the answers through read.
 * The picture is the first photo in the list, whatever its slot, and is left out if there is none.
 */
function Summary({ editor: { data, isVehicle, photos, read } }: { editor: ListingEditor }) {
  // Only an explicit false for negotiable reads as a fixed price; a missing value is shown as
  // negotiable.
  const { title, asking_price, currency, negotiable } = data.listing;
  const photo = photos[0]?.storage_key;
  // Filled for properties only. These photos are a suggestion in the summary and hold nothing
  // back.
  const useful = (!isVehicle && data.completeness?.missingPhotos) || [];
  return (
    <Card>
      <Stack gap={2}>
        {photo && (
          <DiscoveryPhoto
            uri={photo}
            baseUrl={getApiBaseUrl()}
            resizeMode="cover"
            accessible={false}
            style={styles.photo}
          />
        )}
        <ThemedText variant="heading">{title}</ThemedText>
        <ThemedText variant="metric">{motorPrice(asking_price, currency)}</ThemedText>
        <ThemedText>
          {`${negotiable === false ? 'Fixed price' : 'Negotiable'} · ${placeText(read('town'), read('district')) || 'Location not stated'}`}
        </ThemedText>
        <ThemedText tone="muted">{`${photos.length} photo(s) saved`}</ThemedText>
        {useful.length > 0 && (
          <ThemedText>
            {`Other useful photos: ${useful.map((slot) => lookUp<string>(PROPERTY_PHOTOS, slot) ?? codeWords(slot)).join(', ')}`}
          </ThemedText>
        )}
        <ThemedText variant="bodySmall" tone="muted">
          Marevo commission is deducted from the agreed sale price. Payment and settlement take place through Marevo.
        </ThemedText>
      </Stack>
    </Card>
  );
}

interface SendingProps {
  editor: ListingEditor;
  /** The papers were read. */
  isKnown: boolean;
  /** What is missing of all that the server asks for. */
  incomplete: string | false;
  /** What else is missing for a listing that nobody has checked yet. */
  unready: string | false | undefined;
}

/**
 * In an assisted session the main button asks for a review and a second one submits; otherwise the
 * main button submits and there is no second. The second button does not look at unready, only at
 * the missing details and papers and the confirmations.
 */
function Sending({ editor, isKnown, incomplete, unready }: SendingProps) {
  const { id, isVehicle, explanation, canSend, work, run } = editor;
  const [isTrue, setTrue] = useState(false);
  const [isAllowed, setAllowed] = useState(false);
  const isAssisted = isAssistedCommerce();
  // Until the papers have been read, an empty list of missing ones proves nothing, so both buttons
  // stay disabled.
  const canAsk = canSend && isKnown;
  // Comes first, since both buttons wait for it: the reason is given once, above them.
  const unconfirmed = incomplete || (!(isTrue && isAllowed) && 'Confirm both statements above.');
  // Text made of spaces alone becomes empty, and the field is then left out of the payload instead
  // of being sent blank.
  const explained = editor.explained.trim();
  // Both confirmations are fixed to true here, whatever the switches say. This holds only because
  // the buttons wait for unconfirmed, so another way to send must wait for it too.
  const review = {
    confirm_details: true,
    confirm_authority: true,
    ...(explained && { explain_inconsistencies: explained }),
  } as const;

  // The name is what work.running is compared with below. It puts the loading sign on the button
  // that was pressed, so the two have to change together.
  const submit = () =>
    void run({
      name: 'submit',
      sends: review,
      form: explanation,
      // What run hands over as seen is spread last, so it wins if it has a key in common with the
      // payload.
      send: (seen) => submitListing(id, { ...review, ...seen }),
      // Success is read from the listing itself: it is done once isUnfinished no longer holds for
      // it.
      isDone: (now) => !isUnfinished(now),
      isFinal: true,
      next: 'STATUS',
      message: 'Listing refreshed.',
    });
  // Sends the same payload and form as submit. What differs is the call, and that the listing
  // afterwards is still a draft, as the message tells the seller.
  const askForReview = () =>
    void run({
      name: 'review',
      sends: review,
      form: explanation,
      send: (seen) => requestAssistedReview(id, { ...review, ...seen }),
      // The listing doesn't show the request, but asking twice does no harm.
      isDone: () => false,
      changedText: 'Check your listing. Marevo may already have your request.',
      next: 'STATUS',
      message: 'Draft saved. Marevo Support review requested; not on sale.',
    });

  return (
    <>
      <Stack gap={2}>
        <Confirmation label="The details and photos are true" isOn={isTrue} onChange={setTrue} disabled={work.busy} />
        <Confirmation label="I have the right to sell it" isOn={isAllowed} onChange={setAllowed} disabled={work.busy} />
      </Stack>
      <Button
        block
        disabled={!canAsk}
        waitsFor={unconfirmed || unready || false}
        loading={work.running === (isAssisted ? 'review' : 'submit')}
        onPress={isAssisted ? askForReview : submit}
      >
        {isAssisted ? 'Ask Marevo to check' : 'Submit listing'}
      </Button>
      {isAssisted && (
        <Button
          block
          variant="secondary"
          disabled={!canAsk || Boolean(unconfirmed)}
          loading={work.running === 'submit'}
          onPress={submit}
        >
          Put approved listing on sale
        </Button>
      )}
      <ThemedText tone="muted">{closingNote(isAssisted, isVehicle)}</ThemedText>
    </>
  );
}

/**
 * The assisted case is tested first, so the kind of listing changes the wording only outside an
 * assisted session.
 */
function closingNote(isAssisted: boolean, isVehicle: boolean): string {
  if (isAssisted) return 'Marevo Support must check the seller and payment account before this draft can go on sale.';
  return isVehicle
    ? 'Marevo may check your vehicle before buyers can see it.'
    : 'Marevo may review your listing before it goes live.';
}

interface ConfirmationProps {
  isOn: boolean;
  onChange: (isOn: boolean) => void;
  disabled: boolean;
  label: string;
}

/**
 * A button that serves as a switch: it keeps no state and reports the opposite of what it was
 * given. Being on shows in the variant, the selected state and a tick in the text, so it doesn't
 * rest on colour alone.
 */
const Confirmation = ({ isOn, onChange, disabled, label }: ConfirmationProps) => (
  <Button
    block
    variant={isOn ? 'primary' : 'secondary'}
    selected={isOn}
    disabled={disabled}
    onPress={() => onChange(!isOn)}
  >
    {isOn ? `✓ ${label}` : label}
  </Button>
);

const styles = StyleSheet.create({ photo: { width: '100%', height: 190, borderRadius: TOKENS.radius.md } });

/*
 * Draws the page on which one item is put up for sale or changed. `useListingForm` holds the
 * state, and its `view` goes whole to the steps, the buttons, the status and the outcome, so they
 * share one form and one running piece of work. The page first settles whether to go on with a
 * form kept on the phone, then waits for what it needs, and then shows either the steps or the
 * saved listing. `Steps` picks the component by `view.stage` and puts the buttons below it.
 */
import {
  AnswerAlert,
  Button,
  failureOf,
  InlineAlert,
  IntoView,
  LoadError,
  LoadingSkeleton,
  Screen,
  Section,
  Stack,
  TapShield,
  ThemedText,
} from '@marevo/ui';
import { useNavigation } from '@react-navigation/native';
import { type ComponentType, useState } from 'react';
import type { ConsumerNavigation } from '../../navigation/ConsumerScreen';
import { AskBeforeLeaving } from '../../shared/AskBeforeLeaving';
import { ListingStatus } from '../save/ListingStatus';
import { PromoteListing } from '../save/PromoteListing';
import { RemoveListing } from '../save/RemoveListing';
import { SENT_TO_CHECK } from '../save/saveListing';
import { WorkOutcome } from '../save/WorkOutcome';
import { ConditionStep } from './ConditionStep';
import type { PersonalListingStep } from './listingSteps';
import { PartStep } from './PartStep';
import { PhotosStep } from './PhotosStep';
import { PhotoTiles } from './PhotoTiles';
import { PickupStep } from './PickupStep';
import { PriceStep } from './PriceStep';
import { StepButtons } from './StepButtons';
import { UnsavedListing } from './UnsavedListing';
import { type ListingFormView, type SellListingFormProps, useListingForm } from './useListingForm';

/** Puts one thing of the customer's up for sale, step by step, or changes a listing that exists. */
export function SellListingForm(props: SellListingFormProps) {
  const view = useListingForm(props);
  const navigation = useNavigation<ConsumerNavigation>();
  const { own, listing, form, openedAt, kept, work, isPart, isUnsaved, isPhotoComing, isSent } = view;
  // Comes before the check for loading, so the seller can decide about a kept form even while the
  // listing is still being read.
  if (kept.found) {
    return (
      <Screen width="reading" title="Sell an item">
        <UnsavedListing form={kept.found} isNew={!props.initialId} onGoOn={kept.goOn} onStartAnew={kept.startAnew} />
      </Screen>
    );
  }
  // A listing id without a listing means that the item is saved but not read yet. A new item has
  // no id and does not wait for one.
  if (kept.isLooking || !openedAt || (form.listingId && !listing)) {
    return (
      <Screen title="Sell an item">
        {own.isLoadingError ? <LoadError {...failureOf(own)} /> : <LoadingSkeleton shape="detail" />}
      </Screen>
    );
  }
  // Still true after the save has failed, which may happen while the seller is asked whether to leave.
  const isSending = work.busy && !isPhotoComing;
  const isTried = isSending || form.isTried === true;
  // Once sending has been tried, leaving drops nothing, because `onLeave` is undefined then, and
  // this text replaces the warning that photos and details are lost. Its first sentence goes when
  // the work ends, while the promise to keep the rest stays.
  const keptText = `${isSending ? 'This item is still being sent. ' : ''}What has not reached Marevo stays on this phone until you come back to it.`;
  // A listing on sale shows its steps only after editing was switched on; other editable ones show
  // them at once. This also governs the way back: opened at step 4 and now at 5, back leads to 4,
  // and from there it leaves the page.
  const isEditing = view.editable && !isSent && (listing?.state !== 'ACTIVE' || form.shown.editing === true);
  return (
    <Screen
      width="reading"
      testID="c2c-listing"
      title={listing?.title || (isPart ? 'Sell a spare part' : 'Sell an item')}
    >
      {isSent && <AnswerAlert title="Sent to Marevo">{SENT_TO_CHECK}</AnswerAlert>}
      <ListingStatus view={view} />
      {isEditing ? <Steps view={view} /> : <SavedListing view={view} />}
      {isSent && (
        <Button
          block
          variant="secondary"
          disabled={work.busy}
          onPress={() => {
            // Clearing `sent` opens the steps again, so the form is set to the first one instead
            // of the step it was sent from.
            view.goTo(1);
            view.toggle('sent', false);
          }}
        >
          Edit item details
        </Button>
      )}
      <WorkOutcome view={view} />
      <PromoteListing view={view} />
      <RemoveListing view={view} />
      <Button
        block
        variant={isSent ? 'primary' : 'secondary'}
        disabled={work.busy || isUnsaved}
        onPress={() => navigation.navigate('Sell', { ...(isPart && { presentation: 'MOTORS' }), itemsAt: Date.now() })}
      >
        My items
      </Button>
      {!work.online && (
        <InlineAlert tone="warning">
          You are offline. Your unsaved changes stay here until you close this screen.
        </InlineAlert>
      )}
      <AskBeforeLeaving
        when={isUnsaved || isPhotoComing}
        onLeave={isTried ? undefined : kept.drop}
        // Agents break off for the next customer, and go on with this item at the next visit.
        keptText={keptText}
        isKept={!form.listingId && !isTried && !isPhotoComing && form.step < view.steps}
        onBack={isEditing && form.step > 1 && form.step !== openedAt && !work.busy && (() => view.goTo(form.step - 1))}
      >
        {isTried ? keptText : 'Your unsaved photos and details are lost.'}
      </AskBeforeLeaving>
    </Screen>
  );
}

/**
 * The `Record` type demands a component for each step, so a step added to `PersonalListingStep`
 * does not compile until it has one here.
 */
const STEPS: Record<PersonalListingStep, ComponentType<{ view: ListingFormView }>> = {
  PHOTOS: PhotosStep,
  PART: PartStep,
  CONDITION: ConditionStep,
  PRICE: PriceStep,
  PICKUP: PickupStep,
};

/**
 * The line with the step number is keyed by step and stage together. Step 2 can turn into the step
 * of a spare part without a new number, and the line still has to be mounted anew to come into
 * view.
 */
function Steps({ view }: { view: ListingFormView }) {
  const Step = STEPS[view.stage];
  // "Finish selling" leads to the button that does so: a new pickup point, chosen above it, would need a new check.
  const [leadsToEnd] = useState(view.isFinishing && view.stage === 'PICKUP' && view.complete.PICKUP);
  // Built once and placed in one of two ways below. `leadsToEnd` has no setter, so the choice made
  // at mounting holds while the pickup point changes; switching the wrapper would mount the
  // buttons anew and lose their state.
  const buttons = <StepButtons view={view} />;
  return (
    <Stack>
      <IntoView key={`${view.form.step} ${view.stage}`}>
        <ThemedText tone="muted">{`Step ${view.form.step} of ${view.steps}`}</ThemedText>
      </IntoView>
      <Step view={view} />
      {leadsToEnd ? <IntoView>{buttons}</IntoView> : buttons}
      {/* Another button lies where "Finish selling" was. */}
      {view.isFinishing && <TapShield forNewcomer />}
    </Stack>
  );
}

/**
 * Stands in for the steps while they are closed, as after sending or for an item on sale that is
 * not being edited. Its photos cannot be changed.
 */
const SavedListing = ({ view }: { view: ListingFormView }) => (
  <Section title="Photos">
    <PhotoTiles isReadOnly view={view} />
    {view.listing?.description && <ThemedText>{view.listing.description}</ThemedText>}
  </Section>
);

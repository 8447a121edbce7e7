/*
 * Puts together the page on which a seller edits one listing. It creates the editor and the photos
 * object once and passes them down, so the tabs, messages, stages and notices all work on the same
 * state. The editor's current stage picks the content, and choosing another stage swaps that
 * content while this component stays in place. Around the stage stand a question before leaving,
 * the adverts, and one button that either discards changes or refreshes.
 */
import {
  AnswerAlert,
  Button,
  failureOf,
  InlineAlert,
  IntoView,
  LoadError,
  Screen,
  Stack,
  ThemedText,
} from '@marevo/ui';
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import type { SellerAssetListing } from '../../records/assets/SellerAssetListing';
import { OwnBoosts } from '../../selling/boosts/OwnBoosts';
import { HomeAdBooking } from '../../selling/placements/HomeAdBooking';
import { AskBeforeLeaving } from '../../shared/AskBeforeLeaving';
import { motorListingState } from '../sellingWords/listingState';
import {
  MOTOR_STAGE_LABELS,
  MOTOR_STAGES,
  type MotorStage,
  type SellerListingStage,
} from '../sellingWords/motorStages';
import { DocumentStage } from './DocumentStage';
import { ListingNotice } from './ListingNotice';
import { ListingStatus } from './ListingStatus';
import { isEditStage } from './listingAnswers';
import { PhotoStage } from './PhotoStage';
import { PropertyDetails, PropertyLocation, PropertyPrice } from './PropertyStages';
import { RemoveListing } from './RemoveListing';
import { ReviewStage } from './ReviewStage';
import { StageTabs } from './StageTabs';
import { type ListingEditor, useListingEditor, type useSellerListing } from './useListingEditor';
import { type ListingPhotos, useListingPhotos } from './useListingPhotos';
import { useOpenedDraft } from './useNewListing';
import { VehicleCondition, VehicleDetails, VehiclePrice } from './VehicleStages';

interface MotorSellEditorProps {
  data: SellerAssetListing;
  list: ReturnType<typeof useSellerListing>;
}

/** Edits a listing of a vehicle or property. */
export function MotorSellEditor({ data, list }: MotorSellEditorProps) {
  // Both hooks are called here and not in a stage, so unsaved answers and unsent photos outlive a
  // change of stage. The photos hook needs the editor, which fixes their order.
  const editor = useListingEditor(data, list);
  const photos = useListingPhotos(editor);
  useOpenedDraft(data.listing);
  // The question before leaving looks at three things: unsaved answers, a begun explanation and
  // unsent photos. The explanation is trimmed, so spaces alone do not hold anybody back.
  const { isVehicle, noun, isGuided, stage, isUnsaved, explained, work, online } = editor;
  // The cast is for the compiler only. A stage outside MOTOR_STAGES gives -1, and the check for
  // step >= 0 keeps the label from being looked up for it. Index 2 is shown as step 3.
  const step = MOTOR_STAGES.indexOf(stage as MotorStage);
  // REVIEW counts as well because an unguided listing shows its status there.
  const showsStatus = stage === 'STATUS' || stage === 'REVIEW';
  // Decides what the button near the bottom does. Discarding works offline; refreshing needs a
  // connection, so the button is disabled when offline with nothing to discard. Unsaved changes in
  // a stage that is not an edit stage leave it as a refresh.
  const canDiscard = isUnsaved && isEditStage(data, stage);
  return (
    <Screen title={data.listing.title ?? undefined} subtitle={motorListingState(data.listing.state)} width="reading">
      <AskBeforeLeaving when={isUnsaved || explained.trim() !== '' || photos.isUnsent} onLeave={editor.forget} />
      {data.listing.state === 'ACTIVE' && (
        // An advert that was begun is still there when its seller has looked at another stage.
        <View style={(isUnsaved || !showsStatus) && styles.away}>
          <HomeAdBooking vertical={data.listing.vertical} listingId={editor.id} />
        </View>
      )}
      {/* Each stage begins at its top. */}
      <IntoView key={stage}>
        <Stack gap={3}>
          {isVehicle && isGuided && step >= 0 && (
            <ThemedText variant="label" tone="muted">
              {`Step ${step + 1} of ${MOTOR_STAGES.length}: ${MOTOR_STAGE_LABELS[stage as MotorStage]}`}
            </ThemedText>
          )}
          <StageTabs editor={editor} />
        </Stack>
      </IntoView>
      <Messages editor={editor} />
      {stageContent(stage, editor, photos)}
      {/* An advert may run on, and cost money, after its listing has found a buyer. */}
      {!isGuided && showsStatus && <OwnBoosts vertical={data.listing.vertical} />}
      {online && list.isError && <LoadError compact {...failureOf(list)} title="Could not refresh" />}
      <Button
        block
        variant="secondary"
        disabled={work.busy || (!canDiscard && !online)}
        loading={!canDiscard && editor.isRefreshing}
        onPress={canDiscard ? editor.discard : editor.refresh}
      >
        {canDiscard ? 'Discard unsaved changes' : 'Refresh saved listing'}
      </Button>
      <ListingNotice editor={editor} place="refresh" />
      {!online && (
        <InlineAlert tone="warning">{`Connect to manage your ${noun}. Your saved draft is kept on Marevo.`}</InlineAlert>
      )}
      {isGuided && stage !== 'STATUS' && <RemoveListing editor={editor} />}
    </Screen>
  );
}

/** The buttons whose outcome stands at the top of the page. */
const ACTIONS = ['save', 'submit', 'review', 'available', 'remove'];

function Messages({ editor }: { editor: ListingEditor }) {
  const { work, isOutdated } = editor;
  // Shows one failure at a time, the first in the order of ACTIONS: if both save and remove have
  // failed, the text for save is shown. A failed action missing from that list would not appear
  // here.
  const failure = ACTIONS.map((name) => work.failureOf(name)).find((text) => text !== undefined);
  return (
    <>
      {failure && <AnswerAlert tone="alert">{failure}</AnswerAlert>}
      {isOutdated && !failure && <InlineAlert tone="warning">This listing changed. Check your answers.</InlineAlert>}
      <ListingNotice editor={editor} />
    </>
  );
}

/**
 * Vehicles and property share the stage names but not the components. CONDITION exists just for
 * vehicles and LOCATION just for property, and neither case checks this, so the editor's stage has
 * to suit the kind of listing.
 */
function stageContent(stage: SellerListingStage, editor: ListingEditor, photos: ListingPhotos): ReactNode {
  const { isVehicle, isGuided } = editor;
  switch (stage) {
    case 'PHOTOS':
      return <PhotoStage editor={editor} photos={photos} />;
    case 'DETAILS':
      return isVehicle ? <VehicleDetails editor={editor} /> : <PropertyDetails editor={editor} />;
    case 'CONDITION':
      return <VehicleCondition editor={editor} />;
    case 'LOCATION':
      return <PropertyLocation editor={editor} />;
    case 'PRICE':
      return isVehicle ? <VehiclePrice editor={editor} /> : <PropertyPrice editor={editor} />;
    case 'DOCUMENTS':
      return <DocumentStage editor={editor} photos={photos} />;
    case 'REVIEW':
      // While guided, this is the last look before sending. Otherwise it shows the same content as
      // STATUS.
      return isGuided ? <ReviewStage editor={editor} /> : <ListingStatus editor={editor} />;
    case 'STATUS':
      return <ListingStatus editor={editor} />;
  }
}

/**
 * Hides the advert booking without unmounting it, which is how its state survives. Rendering it
 * conditionally on the stage would throw that state away.
 */
const styles = StyleSheet.create({ away: { display: 'none' } });

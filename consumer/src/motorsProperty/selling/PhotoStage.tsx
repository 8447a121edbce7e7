/*
 * Lays out the photo stage: a card for each slot, a button that unfolds more angles, and the
 * button to the details, which waits for a first photo. Vehicle slots come from a fixed table,
 * property slots from the photo guide in the listing's data. Each card shows the photos saved for
 * its slot, leaves taking and sending to PhotoControls, and calls the photos object itself for a
 * removal. The open slot and the unfolded state are kept in the editor, so opening one card closes
 * the one that was open before.
 */
import {
  Button,
  Card,
  DiscoveryPhoto,
  IntoView,
  lookUp,
  MediaPlaceholder,
  Stack,
  TapShield,
  ThemedText,
  TOKENS,
} from '@marevo/ui';
import { StyleSheet } from 'react-native';
import { getApiBaseUrl } from '../../api/baseUrl';
import { MOTOR_PHOTOS } from '../sellingWords/motorFields';
import { PROPERTY_PHOTOS } from '../sellingWords/propertyFields';
import { PhotoControls } from './PhotoControls';
import type { ListingEditor } from './useListingEditor';
import { type ListingPhotos, takesOnePhoto } from './useListingPhotos';

interface PhotoStageProps {
  editor: ListingEditor;
  photos: ListingPhotos;
}

/** The public photos, each in a place of its own. */
export function PhotoStage({ editor, photos }: PhotoStageProps) {
  const { data, isVehicle, noun, unfolded, unfold, goTo, work } = editor;
  const hasPhoto = editor.photos.length > 0;
  const { required, optional } = data.photoGuide ?? {};
  // Required slots come before optional ones, because the cut below goes by position. The set
  // keeps a slot that is named in both lists from getting two cards.
  const slots = isVehicle
    ? Object.entries(MOTOR_PHOTOS)
    : [...new Set([...(required ?? []), ...(optional ?? [])])].flatMap((slot) => {
        // A slot that has no words in PROPERTY_PHOTOS is left out, since its card and its buttons
        // would have no name.
        const label = lookUp<string>(PROPERTY_PHOTOS, slot);
        return label ? [[slot, label] as const] : [];
      });
  // How many places show before the rest are unfolded. A vehicle starts with 1 and gets 4 once any
  // photo is saved; a property shows as many as the guide requires, and 0 if there is no guide.
  // With a vehicle photo in the sixth slot, positions 0 to 3 show by this number and position 5
  // shows because it is used.
  const first = isVehicle ? (hasPhoto ? 4 : 1) : (required?.length ?? 0);
  // A used slot stays in view when the others are folded away, so a saved photo can still be seen
  // and removed.
  const isUsed = (slot: string) => editor.photos.some((photo) => photo.slot === slot);
  return (
    <>
      <Stack gap={2}>
        <ThemedText variant="heading">{`Show buyers your ${noun}`}</ThemedText>
        <ThemedText>
          {`Add at least one real picture. More angles help buyers decide. Keep ${isVehicle ? 'logbooks' : 'title and ownership documents'}, contact information and payment details out of public photos.`}
        </ThemedText>
      </Stack>
      {slots
        .filter(([slot], place) => unfolded.places || place < first || isUsed(slot))
        .map(([slot, label]) => (
          // The first photo brings more places with it, which would push its own out of view.
          <IntoView key={slot} on={Number(isUsed(slot))}>
            <SlotCard editor={editor} photos={photos} slot={slot} label={label} />
          </IntoView>
        ))}
      <Button
        block
        variant="secondary"
        expanded={!!unfolded.places}
        onPress={() => unfold({ places: !unfolded.places })}
      >
        {unfolded.places ? 'Fewer photo angles' : 'Add more photo angles'}
      </Button>
      <Button
        block
        disabled={work.busy}
        waitsFor={!hasPhoto && `Add a ${noun} photo first.`}
        onPress={() => goTo('DETAILS')}
      >
        {isVehicle ? 'Next: vehicle details' : 'Next: details'}
      </Button>
      <TapShield key={editor.photos.length} />
    </>
  );
}

interface SlotCardProps extends PhotoStageProps {
  slot: string;
  label: string;
}

/**
 * One place with its photos. The remove button shows only while the card is open and the listing
 * can be edited. PhotoControls is rendered even when the card is closed, with isOpen false, so
 * that a failed photo still shows its alert there.
 */
function SlotCard({ editor, photos, slot, label }: SlotCardProps) {
  const { isVehicle, isEditable, canSend, unfolded, unfold } = editor;
  // A slot may hold several photos, so this is a list and each photo gets a remove button of its
  // own.
  const held = editor.photos.filter((photo) => photo.slot === slot);
  // A vehicle without photos has its FRONT card open from the start, without a button to open or
  // close it. The first saved photo, in whatever slot, ends this, and the card then opens and
  // closes like the others.
  const isFirst = isVehicle && editor.photos.length === 0 && slot === 'FRONT';
  const isOpen = unfolded.place === slot;
  // Only a filled slot that takes a single photo offers a change. An empty slot, or one that takes
  // several, offers to add.
  const add = held.length > 0 && takesOnePhoto(slot) ? 'Change photo' : 'Add photo';
  return (
    <Card>
      <Stack gap={3}>
        <ThemedText variant="subheading">{held.length > 0 ? `${label} · added` : label}</ThemedText>
        {held.map(({ media_id, storage_key }) => (
          <Stack key={media_id} gap={2}>
            <DiscoveryPhoto
              uri={storage_key}
              baseUrl={getApiBaseUrl()}
              resizeMode="cover"
              accessible
              accessibilityRole="image"
              accessibilityLabel={label}
              style={styles.photo}
              fallback={<MediaPlaceholder label="No photo available" height={160} />}
            />
            {isEditable && isOpen && (
              <Button
                variant="secondary"
                disabled={!canSend}
                about={label}
                onPress={() => void photos.removePhoto(slot, media_id)}
              >
                Remove photo
              </Button>
            )}
          </Stack>
        ))}
        {isEditable && !isFirst && (
          <Button
            variant="secondary"
            disabled={editor.work.busy}
            expanded={isOpen}
            about={label}
            onPress={() => unfold({ place: isOpen ? undefined : slot })}
          >
            {isOpen ? 'Close' : add}
          </Button>
        )}
        <PhotoControls
          editor={editor}
          photos={photos}
          place={slot}
          name={label}
          isOpen={isEditable && (isOpen || isFirst)}
          onTake={(source) => photos.takePhoto(slot, source)}
        />
      </Stack>
    </Card>
  );
}

/**
 * The height equals that of the placeholder in the card, so a picture that can't be shown leaves
 * the layout as it was.
 */
const styles = StyleSheet.create({ photo: { width: '100%', height: 160, borderRadius: TOKENS.radius.md } });

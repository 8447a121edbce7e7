/*
 * Takes the photos of the item, shows how many there are against the limits, and offers
 * suggestions from them. The limits come with the view's choices, while the photos are added
 * through useItemPhotos and drawn by PhotoTiles. Both buttons, camera and gallery, obey the same
 * limit.
 */
import { Button, InlineAlert, IntoView, QueryState, Row, Section, Skeleton, ThemedText } from '@marevo/ui';
import { useItemPhotos } from '../save/useItemPhotos';
import { LOST_PHOTOS } from './listingForm';
import { PhotoSuggestions } from './PhotoSuggestions';
import { PhotoTiles } from './PhotoTiles';
import type { ListingFormView } from './useListingForm';

export function PhotosStep({ view }: { view: ListingFormView }) {
  const { form, isPart, categories, choices, photoCount, canAct, work } = view;
  const { add } = useItemPhotos(view);
  // The empty object keeps this from failing before the choices have arrived; both limits are then
  // undefined.
  const { photo_min: least, photo_max: most } = choices ?? {};
  // An unknown maximum counts as 0, so nothing can be added until it is known. With a maximum of
  // 5, a fourth photo still leaves room and a fifth closes both buttons.
  const canAdd = canAct && photoCount < (most ?? 0);
  // A minimum of 0 is a valid rule, so the type is tested and not the truth of the value. A
  // maximum of 0 counts as no rules.
  const hasRules = typeof least === 'number' && typeof most === 'number' && most > 0;
  // IntoView gets the id of the last waiting photo, which changes when one is added at the end.
  return (
    <Section title={isPart ? '1. Take photos of the part' : '1. Show your item'}>
      <ThemedText tone="muted">
        {isPart
          ? 'Show the whole part, its numbers and any damage. No phone numbers in the photos.'
          : 'Show the actual item and any damage. Keep phone numbers and contact details out of photos.'}
      </ThemedText>
      {form.hasLostPhotos && <InlineAlert tone="warning">{`${LOST_PHOTOS}. Add what is missing.`}</InlineAlert>}
      <PhotoTiles view={view} />
      <QueryState compact query={categories} skeleton={<Skeleton width="70%" />}>
        {() => (
          <ThemedText>
            {hasRules
              ? `${photoCount} of ${most} photos · At least ${least} needed to publish`
              : 'Photo requirements are not available yet.'}
          </ThemedText>
        )}
      </QueryState>
      <IntoView on={form.photos.at(-1)?.id ?? ''}>
        <Row evenButtons>
          <Button icon="camera" disabled={!canAdd} loading={work.running === 'camera'} onPress={() => add('camera')}>
            Take a photo
          </Button>
          <Button
            variant="secondary"
            disabled={!canAdd}
            loading={work.running === 'gallery'}
            onPress={() => add('gallery')}
          >
            Choose a photo
          </Button>
        </Row>
      </IntoView>
      <PhotoSuggestions view={view} />
    </Section>
  );
}

/*
 * Renders the two buttons that add a photo to one place, and the alert for a photo that failed or
 * was not sent. It keeps no state: the editor tells whether sending is possible and what the last
 * notice was, and the photos object tells how the sending for this place stands. A press only
 * hands the chosen source to the parent, which starts the taking.
 */
import { AnswerAlert, Button, Row } from '@marevo/ui';
import type { ListingEditor } from './useListingEditor';
import type { ListingPhotos } from './useListingPhotos';

interface PhotoControlsProps {
  editor: ListingEditor;
  photos: ListingPhotos;
  /** The slot or category. */
  place: string;
  name: string;
  /** Whether the buttons that add a photo are shown. */
  isOpen: boolean;
  /**
   * Blocks the camera button only; choosing from the gallery stays possible.
   */
  cannotTake?: boolean;
  onTake: (source: 'camera' | 'gallery') => void;
}

/** Takes the photo of one place, and says there what became of it. */
export function PhotoControls({ editor, photos, place, name, isOpen, cannotTake, onTake }: PhotoControlsProps) {
  const { notice, canSend } = editor;
  // isPicking is not tied to a place, so a picker opened for another place blocks these buttons
  // too.
  const isBusy = !canSend || photos.isPicking;
  const { isSending, sendAgain, ...sent } = photos.at(place);
  // The failure of this place's own photo goes before the editor's notice. The notice counts only
  // if it names this place, so it doesn't turn up under the other places.
  const failure = sent.failure ?? (notice?.place === place ? notice.text : undefined);
  return (
    <>
      {(failure || sendAgain) && (
        <AnswerAlert
          tone="alert"
          action={sendAgain && canSend ? { label: 'Send this photo again', onPress: sendAgain } : undefined}
        >
          {failure ?? 'This photo has not been sent.'}
        </AnswerAlert>
      )}
      {isOpen && (
        <Row gap={2} evenButtons>
          <Button
            icon="camera"
            disabled={isBusy || cannotTake}
            loading={isSending}
            about={name}
            onPress={() => onTake('camera')}
          >
            Take photo
          </Button>
          <Button variant="secondary" disabled={isBusy} about={name} onPress={() => onTake('gallery')}>
            Choose photo
          </Button>
        </Row>
      )}
    </>
  );
}

import { AnswerAlert, Button, PhotoDraftStrip, Stack } from '@marevo/ui';
import { useState } from 'react';
import { MAX_RETURN_PHOTOS } from '../status/returnPhotos';
import type { AttachmentsState } from './useAttachments';

/** Behind a button at first: most returns need neither photo nor video. */
export function Attachments({ attachments, disabled }: { attachments: AttachmentsState; disabled: boolean }) {
  const [open, setOpen] = useState(false);
  const { photos, hasVideo, problem, running, attach, removePhoto, removeVideo } = attachments;
  const attached = photos.length > 0 || hasVideo ? ' (attached)' : '';
  return (
    <Stack gap={3} evenButtons>
      <Button variant="secondary" size="sm" expanded={open} onPress={() => setOpen(!open)}>
        {`${open ? 'Hide photos and video' : 'Add photos or video'}${attached}`}
      </Button>
      {open && (
        <>
          <Button
            variant="secondary"
            loading={running === 'PHOTO'}
            disabled={disabled || photos.length >= MAX_RETURN_PHOTOS}
            onPress={() => attach('PHOTO')}
          >
            {photos.length > 0 ? `Photos attached: ${photos.length}` : 'Attach a photo (optional)'}
          </Button>
          <PhotoDraftStrip
            // Any type will do: a picture is recognised by its bytes.
            photos={photos.map(({ file }) => ({ base64: file, mediaType: 'image/jpeg' }))}
            onRemove={(position) => !disabled && removePhoto(position)}
          />
          <Button variant="secondary" loading={running === 'VIDEO'} disabled={disabled} onPress={() => attach('VIDEO')}>
            {hasVideo ? 'Video attached' : 'Attach a video (optional)'}
          </Button>
          {hasVideo && (
            <Button variant="secondary" size="sm" disabled={disabled} onPress={removeVideo}>
              Remove video
            </Button>
          )}
          {problem && <AnswerAlert tone="alert">{problem}</AnswerAlert>}
        </>
      )}
    </Stack>
  );
}

import { AnswerAlert, Button, Stack } from '@marevo/ui';
import { useState } from 'react';
import { MAX_RETURN_PHOTOS } from '../status/returnPhotos';
import type { AttachmentsState } from './useAttachments';

/** Behind a button at first: most returns need neither photo nor video. */
export function Attachments({ attachments, disabled }: { attachments: AttachmentsState; disabled: boolean }) {
  const [open, setOpen] = useState(false);
  const { photoCount, hasVideo, problem, running, attach } = attachments;
  const attached = photoCount > 0 || hasVideo ? ' (attached)' : '';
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
            disabled={disabled || photoCount >= MAX_RETURN_PHOTOS}
            onPress={() => attach('PHOTO')}
          >
            {photoCount > 0 ? `Photos attached: ${photoCount}` : 'Attach a photo (optional)'}
          </Button>
          <Button variant="secondary" loading={running === 'VIDEO'} disabled={disabled} onPress={() => attach('VIDEO')}>
            {hasVideo ? 'Video attached' : 'Attach a video (optional)'}
          </Button>
          {problem && <AnswerAlert tone="alert">{problem}</AnswerAlert>}
        </>
      )}
    </Stack>
  );
}

import { Button } from '@marevo/ui';
import { EvidenceProblem } from '../../evidence/EvidenceProblem';
import { Muted } from '../../Muted';
import { MAX_RETURN_PHOTOS, photosSent } from './returnPhotos';
import type { StatusProps } from './StatusProps';
import { useReturnEvidence } from './useReturnEvidence';

/** Adds photos to a return that was requested, and what of the request's own files has not arrived. */
export function ReturnEvidenceUpload({ orderId, r }: StatusProps) {
  const evidence = useReturnEvidence(orderId, r.return_case_id);
  const { busy, add } = evidence;
  const sent = photosSent(r);
  return (
    <>
      <Button
        variant="secondary"
        icon="camera"
        loading={busy}
        disabled={sent >= MAX_RETURN_PHOTOS}
        onPress={() => add('PHOTO')}
      >
        {busy ? 'Sending photo…' : 'Add a photo to this return'}
      </Button>
      {sent > 0 && <Muted text={`Photos for Marevo (${sent} sent)`} />}
      <EvidenceProblem evidence={evidence} />
    </>
  );
}

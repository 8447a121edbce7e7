import type { PickedImage } from '@marevo/ui';
import { useOneAction } from '@marevo/ui/writes';
import { addReturnEvidence } from '../../../api/calls/returns';
import { pickImage } from '../../../shared/pickers';
import { useCustomerForm } from '../../../shared/useCustomerForm';
import { useCustomerWrites } from '../../../shared/useCustomerWrites';
import { returnFailure } from '../returnFailure';
import { filesSent, useShownReturns } from './returnPhotos';
import type { StatusProps } from './StatusProps';

const NOT_CONFIRMED = 'Return already requested. Photo not confirmed. Try sending it again.';

/** A photo of a part is looked at before it is sent. It stays until it has arrived. */
export function usePartPhoto({ orderId, r: { return_case_id: caseId } }: StatusProps) {
  const record = `part photo ${caseId}`;
  const query = useShownReturns(orderId);
  const form = useCustomerForm<{ photo?: PickedImage }>(record, {});
  const { write, running, failureOf } = useCustomerWrites({ record, query });
  const picking = useOneAction(returnFailure);
  const { photo } = form.values;

  const choose = (source: 'camera' | 'gallery') =>
    void picking.run(source, async () => {
      const picked = await pickImage({ source });
      if (picked) form.change({ photo: picked });
    });

  const send = () => {
    if (!photo) return;
    // After a read that failed, an earlier photo may have arrived unseen.
    const before = query.isError ? undefined : filesSent(query.data ?? [], caseId, 'PHOTO');
    void write({
      name: 'send',
      sends: photo.base64,
      form,
      send: () => addReturnEvidence(caseId, { kind: 'PHOTO', file: photo.base64 }),
      // If nobody can tell, the photo is sent again: the same one twice does no harm.
      isDone: (items) => before !== undefined && filesSent(items, caseId, 'PHOTO') > before,
      messageOf: () => NOT_CONFIRMED,
    });
  };

  const working = picking.running ?? running;
  return {
    photo,
    problem: picking.problem ?? failureOf(),
    running: working,
    busy: working !== undefined,
    choose,
    send,
    drop: form.clear,
  };
}

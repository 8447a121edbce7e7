import type { PendingChatMessage } from '../../../offline/journal/pendingChatMessage';
import { photoData } from '../../photos/photoData';
import type { Delivery, OutgoingMessage } from './outgoingMessage';

/** A message as the chat's journal keeps it. */
export function toSaved({ cid, body, createdAt, photos, delivery }: OutgoingMessage): PendingChatMessage {
  return {
    cid,
    body,
    createdAt,
    ...savedDelivery(delivery),
    photos: photos.map(({ base64 }) => ({ dataBase64: base64 })),
    previews: photos.map(photoData),
  };
}

export function savedDelivery(delivery: Delivery) {
  const refused = delivery.state === 'refused';
  const failed = refused || delivery.state === 'failed';
  return {
    failed,
    queued: !failed,
    permanent: refused,
    editableRejected: refused && delivery.editable,
    reason: 'reason' in delivery ? delivery.reason : undefined,
    lost: delivery.state === 'failed' && delivery.lost,
  };
}

export function fromSaved(saved: PendingChatMessage): OutgoingMessage {
  const { cid, body, createdAt, photos, previews } = saved;
  return {
    cid,
    body,
    createdAt,
    photos: photos.map(({ dataBase64 }, index) => ({
      base64: dataBase64,
      mediaType: /^data:([^;]+);/.exec(previews[index] ?? '')?.[1] ?? 'image/jpeg',
    })),
    delivery: deliveryOf(saved),
    isKept: true,
  };
}

function deliveryOf({ failed, permanent, editableRejected, reason = '', lost }: PendingChatMessage): Delivery {
  if (permanent) return { state: 'refused', reason, editable: Boolean(editableRejected) };
  return failed ? { state: 'failed', reason, lost } : { state: 'queued' };
}

import type { OutgoingMessage } from './outgoingMessage';

interface Situation {
  /** The thread can be written to. */
  isOpen: boolean;
  online: boolean;
  /** A text fits into the composer. */
  hasRoomForEdit: boolean;
}

/** What the user can do about a message that has not gone out. */
export function waysOut({ body, photos, delivery }: OutgoingMessage, { isOpen, online, hasRoomForEdit }: Situation) {
  const isEditable = delivery.state === 'refused' && delivery.editable && body !== '' && photos.length === 0;
  return {
    retry: delivery.state === 'failed' && isOpen && online,
    edit: isEditable && isOpen && hasRoomForEdit,
    // A waiting message goes out by itself, unless the thread was closed.
    remove: delivery.state === 'failed' || delivery.state === 'refused' || (delivery.state === 'queued' && !isOpen),
  };
}

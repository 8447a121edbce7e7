import type { PickedImage } from '../../media/pickImage';

/** A question on its way to the assistant, or one whose outcome is not known. */
export interface PendingAssistantRequest {
  text: string;
  image?: PickedImage;
  clientRequestId: string;
  /** Absent: the general conversation, which may not exist yet. */
  conversationId?: string;
  newConversation: boolean;
  /**
   * The newest message that stood there before the question, or null if there was none. Only a later message can be the
   * question. If this is not known, the question can't be recognised.
   */
  after?: string | null;
}

import type { PickedImage } from '../../media/pickImage';

/** A question that is not sent yet. */
export interface QuestionDraft {
  text: string;
  image?: PickedImage;
}

export const NO_DRAFT: QuestionDraft = { text: '' };

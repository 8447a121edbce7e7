import type { PickedImage } from '../../media/pickImage';

/** A picked photo as an address that pictures can show. */
export const photoData = ({ base64, mediaType }: PickedImage): string => `data:${mediaType};base64,${base64}`;

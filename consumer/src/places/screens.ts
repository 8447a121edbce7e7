import type { ConsumerScreens } from '../navigation/ConsumerScreen';
import { comingLater } from '../navigation/comingLater';

export const placeScreens = {
  SavedLocations: { load: comingLater },
} satisfies Partial<ConsumerScreens>;

import { PROPERTY_VISUALS } from './propertyVisuals';

/** Whether there is a picture of this name. */
export const propertyVisualKey = (key: string): boolean => Object.hasOwn(PROPERTY_VISUALS, key);

// The pictures of property: its kinds, its papers, and what people do with it.

export { PropertyVisual } from './PropertyVisual';
export { PropertyVisualButton } from './PropertyVisualButton';
export { propertyVisualKey } from './propertyVisualKey';
export { PROPERTY_VISUALS } from './propertyVisuals';

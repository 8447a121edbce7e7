// Becoming a partner, for the apps of the family that take partners in.
export { DeliveryVehicleGlyph } from './delivery/DeliveryVehicleGlyph';
export { GpsFields } from './fields/GpsFields';
export { LocationFields } from './fields/LocationFields';
export { PinMap } from './fields/PinMap';
export { useValues } from './fields/useValues';
export { PartnerApplicantHome } from './PartnerApplicantHome';
export { PartnerApplicationEditor } from './PartnerApplicationEditor';

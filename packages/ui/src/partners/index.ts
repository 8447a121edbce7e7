// Becoming a partner, for the apps of the family that take partners in.

export { onboardingOptionsApi } from '../account/onboarding/onboardingApi';
export type { PartnerApplication } from '../account/onboarding/partnerApplication';
export { AccountPhoneLine } from './card/AccountPhoneLine';
export { AgreementsBlock } from './card/AgreementsBlock';
export { ChecklistBlock } from './card/ChecklistBlock';
export { PartnerInvitationCode } from './card/PartnerInvitationCode';
export { RejectedNextStep } from './card/RejectedNextStep';
export { DeliveryVehicleGlyph } from './delivery/DeliveryVehicleGlyph';
export { RiderVehicleFields } from './delivery/RiderVehicleFields';
export { ContactFields } from './fields/ContactFields';
export { FacilityFields } from './fields/FacilityFields';
export { GpsFields } from './fields/GpsFields';
export { LocationFields } from './fields/LocationFields';
export { MerchantBusinessFields } from './fields/MerchantBusinessFields';
export { OptionsGate } from './fields/OptionsGate';
export { PartnerOwnershipFields } from './fields/PartnerOwnershipFields';
export { PayoutFields } from './fields/PayoutFields';
export { PinMap } from './fields/PinMap';
export { useFormOptions } from './fields/useFormOptions';
export { useValues } from './fields/useValues';
export { BusinessCategoryGrid } from './merchants/BusinessCategoryGrid';
export { MerchantRegistration } from './merchants/registration/MerchantRegistration';
export { SelectedCategorySummary } from './merchants/SelectedCategorySummary';
export { PartnerApplicantHome } from './PartnerApplicantHome';
export { PartnerApplicationEditor } from './PartnerApplicationEditor';

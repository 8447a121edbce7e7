// How a write goes through, for the screens of the feature packages.
export { inTurn } from '../offline/inTurn';
export { arrivedAnyway } from './arrivedAnyway';
export { callTimeoutMs } from './callTimeoutMs';
export { harmless } from './harmless';
export { isDefiniteRefusal } from './isDefiniteRefusal';
export { isOutcomeOpen } from './isOutcomeOpen';
export { paymentWork } from './PaymentWork';
export { perOwner } from './perOwner';
export { placeOfSent } from './placeOfSent';
export { CHANGED_MEANWHILE, type RecordWrite, recordWork } from './RecordWork';
export { longRequestKey, requestKey, shortRequestKey } from './requestKey';
export { useIsOpen } from './useIsOpen';
export { useOneAction } from './useOneAction';
export { useRecordForm } from './useRecordForm';
export { useRecordWork } from './useRecordWork';
export { ViewStore } from './ViewStore';
export { withRecord } from './withRecord';

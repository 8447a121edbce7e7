import { lookUp } from './lookUp';

const VERIFICATION_KIND_LABEL = {
  BASIC_ACCOUNT: 'Account verification',
  CUSTOMER_IDENTITY: 'Identity verification',
  PAYMENT_PROVIDER: 'Payment verification',
  ENHANCED: 'Additional verification',
};

const VERIFICATION_STATUS_LABEL = {
  REQUIRED: 'Needed',
  PENDING: 'Started',
  IN_REVIEW: 'In review',
  VERIFIED: 'Verified',
  FAILED: 'Not completed',
  EXPIRED: 'Expired',
  REVOKED: 'No longer valid',
  NOT_REQUIRED: 'Not needed',
};

/** What is verified. */
export const verificationTitle = (type: string): string => lookUp(VERIFICATION_KIND_LABEL, type) ?? 'Verification';

/** How far a verification is. A word that is newer than this app is shown as the server wrote it. */
export const verificationStatus = (status: string): string => lookUp(VERIFICATION_STATUS_LABEL, status) ?? status;

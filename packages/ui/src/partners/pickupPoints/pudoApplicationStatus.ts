import type { ApplicationStatus, PartnerApplication } from '../../account/onboarding/partnerApplication';
import type { BadgeTone } from '../../controls/cards/Badge';
import type { IconName } from '../../controls/icons/iconNames';
import { isRejected, isWaiting, isWithMarevo } from '../applicationTables';

interface StatusCard {
  title: string;
  description: string;
  icon: IconName;
  tone: BadgeTone;
}

const STATUS_CARDS: Record<ApplicationStatus, StatusCard> = {
  DRAFT: {
    title: 'Finish your application',
    description: 'Fill in your details and send your application.',
    icon: 'document',
    tone: 'neutral',
  },
  SUBMITTED: {
    title: 'Application received',
    description: 'Marevo will check your application. You do not need to send it again.',
    icon: 'clock',
    tone: 'neutral',
  },
  UNDER_REVIEW: {
    title: 'Marevo is checking',
    description: 'Keep this app. You can start when Marevo approves you.',
    icon: 'file-search',
    tone: 'neutral',
  },
  MORE_INFORMATION_REQUIRED: {
    title: 'Please make changes',
    description: 'Marevo needs you to fix something.',
    icon: 'edit',
    tone: 'alert',
  },
  APPROVED: {
    title: 'Application approved',
    description: 'Open Marevo to check your access. Your account must have permission to work.',
    icon: 'check-circle',
    tone: 'healthy',
  },
  REJECTED: {
    title: 'Application not approved',
    description: 'Read the reason from Marevo below.',
    icon: 'alert-circle',
    tone: 'alert',
  },
};

/** How the home of pickup points shows an application that is not being edited. */
export const pudoApplicationStatus = (status: string): StatusCard | undefined =>
  new Map<string, StatusCard>(Object.entries(STATUS_CARDS)).get(status);

/** Whether the home of pickup points looks again by itself: an appeal may bring news, too. */
export const shouldCheckPudoApproval = (applications: readonly PartnerApplication[] | undefined): boolean =>
  isWaiting(
    applications,
    (one) => isWithMarevo(one) || (isRejected(one) && one.decision?.nextStep === 'APPEAL_UNDER_REVIEW'),
  );

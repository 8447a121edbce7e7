import type { AppKey } from '../account/appKey';
import type {
  ApplicationDocument,
  ApplicationKind,
  ApplicationStatus,
  PartnerApplication,
} from '../account/onboarding/partnerApplication';
import { BRAND_NAMES } from '../brand/brandNames';
import type { BadgeTone } from '../controls/cards/Badge';
import type { IconName } from '../controls/icons/iconNames';

interface StatusInfo {
  label: string;
  tone: BadgeTone;
  text: string;
}

export const APPLICATION_STATUS_INFO: Record<ApplicationStatus, StatusInfo> = {
  DRAFT: { label: 'Not submitted', tone: 'neutral', text: 'Fill in the details, then submit.' },
  SUBMITTED: { label: 'Waiting for review', tone: 'neutral', text: 'Submitted. Marevo Operations will review it.' },
  UNDER_REVIEW: { label: 'Under review', tone: 'neutral', text: 'Marevo Operations is reviewing your application.' },
  MORE_INFORMATION_REQUIRED: {
    label: 'Action needed',
    tone: 'alert',
    text: 'Operations needs more information. Update your application and submit it again.',
  },
  APPROVED: { label: 'Approved', tone: 'healthy', text: 'Approved by Marevo Operations. Open the app to start.' },
  REJECTED: {
    label: 'Not approved',
    tone: 'alert',
    text: 'This application was not approved. You can apply again.',
  },
};

/** How a status is shown. One that this version does not know shows the server's own word. */
export const statusInfo = (status: string): StatusInfo =>
  new Map<string, StatusInfo>(Object.entries(APPLICATION_STATUS_INFO)).get(status) ?? {
    label: status,
    tone: 'neutral',
    text: '',
  };

/** Whether the applicant may change the application. */
export const isEditable = ({ status }: { status: string }) =>
  status === 'DRAFT' || status === 'MORE_INFORMATION_REQUIRED';

export const isRejected = ({ status }: PartnerApplication) => status === 'REJECTED';

/** The refused applications that a home shows. */
export const firstRejected = (applications: readonly PartnerApplication[]) =>
  applications.filter(isRejected).slice(0, 3);

/** Whether Marevo has to act next. An approved application counts, too, until its applicant is in the app. */
export const isWithMarevo = ({ status }: PartnerApplication) =>
  status === 'SUBMITTED' || status === 'UNDER_REVIEW' || status === 'APPROVED';

/** Whether the next answer may bring news: something waits for Marevo, and nothing for the applicant. */
export const isWaiting = (applications: readonly PartnerApplication[] = [], waits = isWithMarevo) =>
  !applications.some(isEditable) && applications.some(waits);

/** Whether the applicant is registering a new business, rather than adding something to a company. */
export const isRegistration = (application: PartnerApplication) =>
  application.kind === 'MERCHANT_COMPANY' && !application.data.companyId && isEditable(application);

interface Feature {
  icon: IconName;
  title: string;
  body: string;
}

/** What an app offers once the applicant is in. */
export const APPLICANT_FEATURES: Partial<Record<AppKey, Feature[]>> = {
  OPERATOR: [
    {
      icon: 'dashboard',
      title: 'Operations dashboard',
      body: 'Orders, deliveries, partners and risk in one place.',
    },
    {
      icon: 'users',
      title: 'Accounts and applications',
      body: `Review merchants, delivery partners and ${BRAND_NAMES.pickupPartners}.`,
    },
    { icon: 'settings', title: 'Policy', body: 'Rates, rules and settlement settings.' },
  ],
  MAREVO_AGENT: [],
};

/** The kind of application with which a company joins an app. */
export const APPLICANT_COMPANY_KIND = {
  MERCHANT: 'merchant_company',
  RIDER: 'delivery_company',
  PARTNER_ORG_USER: 'pudo_company',
} satisfies Partial<Record<AppKey, string>>;

/** The fields of the kinds without a form of their own. */
export const APPLICATION_EXTRA_FIELDS: Partial<Record<ApplicationKind, { name: string; label: string }[]>> = {
  OPERATOR: [{ name: 'fullName', label: 'Your full name' }],
  PARTNER_ORGANIZATION: [
    { name: 'organizationName', label: 'Organization name' },
    { name: 'contactEmail', label: 'Contact email (optional)' },
  ],
};

/** Of several documents of a kind, the last one counts. */
export const newestDocument = (documents: readonly ApplicationDocument[], kind: string) =>
  documents.filter((document) => document.kind === kind).at(-1);

import { normalizePhoneInput } from '@marevo/ui';
import type { BusinessRegistrationOptions, NewBusiness } from '../../records/business/BusinessAccount';

export const BUSINESS_ACTIVITIES = [
  'Shop or supermarket',
  'Restaurant or hotel',
  'Farm',
  'School',
  'Hospital or clinic',
  'Construction',
  'Transport',
  'Manufacturing',
  'Professional services',
  'Church or other religious organization',
  'NGO or community organization',
  'Other',
];

/** Stands for a business that is none of the customer's merchant companies. */
export const DIFFERENT_BUSINESS = 'different';

/** The form of a new business. */
export interface NewBusinessFields {
  /** A merchant company, or `DIFFERENT_BUSINESS`; empty until chosen. */
  company: string;
  name: string;
  activity: string;
  otherActivity: string;
  phone: string;
  unitId: string;
  buyers: 'me' | 'staff';
  isConfirmed: boolean;
}

export const EMPTY_BUSINESS: NewBusinessFields = {
  company: '',
  name: '',
  activity: '',
  otherActivity: '',
  phone: '+256',
  unitId: '',
  buyers: 'me',
  isConfirmed: false,
};

const isCompany = ({ company }: NewBusinessFields) => company !== '' && company !== DIFFERENT_BUSINESS;

export const asksForName = (fields: NewBusinessFields): boolean => !isCompany(fields);

/** The number as typed. Many type a whole one, such as 0772 345 678, behind the "+256" that stands in the field. */
const typedPhone = ({ phone }: NewBusinessFields): string | undefined =>
  [phone, phone.replace(/^\+256/, '')].find((text) => normalizePhoneInput(text) !== null);

/** What is wrong with the phone number, once the user has typed more than its beginning. */
export const phoneProblem = (fields: NewBusinessFields): string | undefined =>
  fields.phone === EMPTY_BUSINESS.phone || typedPhone(fields) !== undefined
    ? undefined
    : 'Enter a valid phone number, for example 0701 234 567.';

export function isComplete(fields: NewBusinessFields, { companies }: BusinessRegistrationOptions): boolean {
  const { company, name, activity, otherActivity, unitId, isConfirmed } = fields;
  return (
    (companies.length === 0 || company !== '') &&
    (isCompany(fields) || name.trim() !== '') &&
    activity !== '' &&
    (activity !== 'Other' || otherActivity.trim() !== '') &&
    typedPhone(fields) !== undefined &&
    unitId !== '' &&
    isConfirmed
  );
}

export const newBusinessOf = (fields: NewBusinessFields): NewBusiness => ({
  name: fields.name,
  activity: fields.activity === 'Other' ? fields.otherActivity : fields.activity,
  phone: typedPhone(fields) ?? fields.phone,
  unitId: fields.unitId,
  staffExpected: fields.buyers === 'staff',
  confirmAuthority: true,
  ...(isCompany(fields) && { merchantCompanyId: fields.company }),
});

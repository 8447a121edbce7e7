import type { ApplicationKind, FormValues } from '../../account/onboarding/partnerApplication';
import { APPLICATION_EXTRA_FIELDS } from '../applicationTables';
import { textOf } from '../fields/useValues';

const WITH_FORM: readonly ApplicationKind[] = [
  'MERCHANT',
  'RIDER',
  'PUDO_OPERATOR',
  'MERCHANT_COMPANY',
  'PUDO_COMPANY',
  'DELIVERY_COMPANY',
];

/** Whether the kind has a form of its own; the others have only a few text fields. */
export const hasPartnerForm = (kind: ApplicationKind) => WITH_FORM.includes(kind);

/** Removes the spaces: people write codes down in groups. */
export const typedCode = (text: string) => text.replace(/\s/g, '');

/** What is saved of a form's values. */
export function applicationData(kind: ApplicationKind, values: FormValues): FormValues {
  if (hasPartnerForm(kind)) {
    const { referralCode } = values;
    return typeof referralCode === 'string' ? { ...values, referralCode: typedCode(referralCode) } : values;
  }
  const texts = (APPLICATION_EXTRA_FIELDS[kind] ?? []).map(({ name }) => [name, textOf(values[name]).trim()]);
  return {
    ...Object.fromEntries(texts.filter(([, text]) => text)),
    ...(values.applicationConfirmed === true && { applicationConfirmed: true }),
  };
}

import type { ReactNode } from 'react';
import { ContactFields } from './ContactFields';
import type { CompanyForm } from './companyForm';
import { PartnerOwnershipFields } from './PartnerOwnershipFields';

interface CompanyOwnerProps {
  form: CompanyForm;
  /** Begins the identifier of each field. */
  prefix: string;
  /** Plain words for who runs pickup points. */
  plainPudo?: boolean;
  /** The fields between the owner and the contacts. */
  children?: ReactNode;
}

/** Who owns a company, and how it is reached. */
export function CompanyOwner({ form, prefix, plainPudo, children }: CompanyOwnerProps) {
  const { options, values, set, contacts, sendCode, verify } = form;
  return (
    <>
      <PartnerOwnershipFields plainPudo={plainPudo} options={options} values={values} set={set} prefix={prefix} />
      {children}
      <ContactFields
        label="partner"
        emailKey="companyEmail"
        whatsappKey="companyWhatsapp"
        values={values}
        set={set}
        contacts={contacts}
        sendCode={sendCode}
        verify={verify}
        testID={`${prefix}-contacts`}
      />
    </>
  );
}

import type { ReactNode } from 'react';
import type { ApplicationFormOptions } from '../../account/onboarding/applicationFormOptions';
import { onboardingOptionsApi } from '../../account/onboarding/onboardingApi';
import { Stack } from '../../layout/Stack';
import { DeliveryCompanyFields } from '../delivery/DeliveryCompanyFields';
import { RiderVehicleFields } from '../delivery/RiderVehicleFields';
import { ContactFields } from '../fields/ContactFields';
import { FacilityFields } from '../fields/FacilityFields';
import { GpsFields } from '../fields/GpsFields';
import { LocationFields } from '../fields/LocationFields';
import { MerchantBusinessFields } from '../fields/MerchantBusinessFields';
import { OptionsGate } from '../fields/OptionsGate';
import { PayoutFields } from '../fields/PayoutFields';
import { useFormOptions } from '../fields/useFormOptions';
import { textOf } from '../fields/useValues';
import { CategoryFields } from '../merchants/CategoryFields';
import { CompanyApplicationFields } from '../merchants/CompanyApplicationFields';
import { ownContacts } from '../merchants/registration/contactState';
import type { ApplicationForm } from '../save/useApplicationForm';
import { AccountPhoneLine } from './AccountPhoneLine';
import { PartnerInvitationCode } from './PartnerInvitationCode';

/** The form for this kind of partner, once its choices are loaded. */
export function PartnerFields({ form }: { form: ApplicationForm }) {
  const { application, values, set } = form;
  const choices = useFormOptions(onboardingOptionsApi.options);
  return (
    <OptionsGate {...choices}>
      {(options) => (
        <Stack>
          <PartnerInvitationCode
            kind={application.kind}
            value={textOf(values.referralCode)}
            onChange={(code) => set('referralCode', code)}
          />
          {fieldsOf(form, options)}
        </Stack>
      )}
    </OptionsGate>
  );
}

function fieldsOf(form: ApplicationForm, options: ApplicationFormOptions): ReactNode {
  const { application, values, set, setValues, fieldCalls } = form;
  const { accountPhone, payoutAccounts } = application;
  const hold = { options, values, set };
  const company = { ...hold, ...fieldCalls, setValues, contacts: ownContacts(values.companyEmail, application) };
  const { sendCode, verify, addPayout, removePayout } = fieldCalls;
  const phone = <AccountPhoneLine phone={accountPhone} />;
  const payout = <PayoutFields required accounts={payoutAccounts ?? []} onAdd={addPayout} onRemove={removePayout} />;

  switch (application.kind) {
    case 'DELIVERY_COMPANY':
      return <DeliveryCompanyFields {...company} view={application.deliveryCompany} />;
    case 'MERCHANT_COMPANY':
      return <CompanyApplicationFields {...company} company={application.company} />;
    case 'MERCHANT':
      return (
        <>
          {phone}
          <MerchantBusinessFields {...hold} />
          <CategoryFields
            {...hold}
            note="Choose every category that applies. Marevo approves each one; Restaurants, Motors and Property have their own checks."
            mainLabel="What the merchant mainly sells (optional)"
            testID="merchant-category"
          />
          <LocationFields {...hold} />
          <GpsFields {...hold} what="merchant" />
          <ContactFields
            {...hold}
            contacts={ownContacts(values.businessEmail, application)}
            emailKey="businessEmail"
            whatsappKey="businessWhatsapp"
            sendCode={sendCode}
            verify={verify}
          />
          {payout}
        </>
      );
    case 'RIDER':
      return (
        <>
          {phone}
          <RiderVehicleFields {...hold} accountPhone={accountPhone} />
          <LocationFields {...hold} multiWard />
          {payout}
        </>
      );
    case 'PUDO_OPERATOR':
      return (
        <>
          {phone}
          <FacilityFields {...hold} lockType={Boolean(application.data.facilityType)} />
          <LocationFields {...hold} />
          <GpsFields {...hold} what="facility" />
          <ContactFields
            {...hold}
            label="facility"
            contacts={ownContacts(values.facilityEmail, application)}
            emailKey="facilityEmail"
            whatsappKey="facilityWhatsapp"
            sendCode={sendCode}
            verify={verify}
          />
          {payout}
        </>
      );
    default:
      return null;
  }
}

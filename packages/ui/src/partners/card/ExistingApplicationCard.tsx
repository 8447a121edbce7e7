import { Keyboard } from 'react-native';
import type { PartnerApplication } from '../../account/onboarding/partnerApplication';
import { PudoCompanyForm } from '../pickupPoints/PudoCompanyForm';
import { useApplicationForm } from '../save/useApplicationForm';
import { ApplicationForm } from './ApplicationForm';
import { ApplicationFrame } from './ApplicationFrame';

export interface ApplicationCardProps {
  application: PartnerApplication;
  /** Receives each newer record. */
  onChange: (application: PartnerApplication) => void;
  /** Asks the server where the application stands. */
  onCheck: () => unknown;
  /** Told when a write of a company with pickup points begins and ends: its home holds back its own work meanwhile. */
  onPudoWriting?: (isWriting: boolean) => void;
}

/** One application: its form while it may be changed, otherwise where it stands. */
export function ExistingApplicationCard({
  application: given,
  onChange,
  onCheck,
  onPudoWriting,
}: ApplicationCardProps) {
  const isPudoCompany = given.kind === 'PUDO_COMPANY';
  const tellWriting = (isWriting: boolean) => {
    if (isWriting) Keyboard.dismiss();
    onPudoWriting?.(isWriting);
  };
  const form = useApplicationForm({
    application: given,
    onChange,
    onWriting: isPudoCompany ? tellWriting : undefined,
  });
  return (
    <ApplicationFrame form={form} onCheck={onCheck}>
      {isPudoCompany ? <PudoCompanyForm form={form} /> : <ApplicationForm form={form} />}
    </ApplicationFrame>
  );
}

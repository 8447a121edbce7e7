import { ApplicationFrame } from '../card/ApplicationFrame';
import type { ApplicationCardProps } from '../card/ExistingApplicationCard';
import { useApplicationForm } from '../save/useApplicationForm';
import { DeliveryForm } from './DeliveryForm';

/** The application of a rider, or of a company with vehicles, in their own app. */
export function DeliveryApplicationCard({ application, onChange, onCheck }: ApplicationCardProps) {
  const form = useApplicationForm({
    application,
    onChange,
    busyText: 'Please wait for the current change to finish.',
  });
  return (
    <ApplicationFrame
      form={form}
      title={application.kind === 'RIDER' ? 'Delivery agent application' : undefined}
      onCheck={onCheck}
      checkLabel="Check application"
    >
      <DeliveryForm form={form} />
    </ApplicationFrame>
  );
}

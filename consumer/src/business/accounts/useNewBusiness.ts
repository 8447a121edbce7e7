import { createBusiness } from '../../api/calls/businesses';
import { captureSessionGuard } from '../../api/clientSession';
import { useIsInFront } from '../../navigation/useIsInFront';
import { useCustomerForm } from '../../shared/useCustomerForm';
import { EMPTY_BUSINESS, newBusinessOf } from './newBusiness';

/** The business that the customer is registering. */
export function useNewBusiness(onCreated: (businessId: string) => void) {
  const form = useCustomerForm('new business', EMPTY_BUSINESS);
  const isInFront = useIsInFront();
  const submit = async () => {
    const isSameSession = captureSessionGuard();
    const business = newBusinessOf(form.values);
    const created = await form.send(business, (registrationKey) => createBusiness({ ...business, registrationKey }));
    if (created && isSameSession() && isInFront()) onCreated(created.id);
  };
  return { ...form, submit: () => void submit() };
}

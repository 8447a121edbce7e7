/*
 * Joins the kept form values to a sender for creating a business, and gives the form component one
 * object with values, sending state and `submit`.
 */
import { createBusiness } from '../../api/calls/businesses';
import { useIsInFront } from '../../navigation/useIsInFront';
import { useCustomerForm } from '../../shared/useCustomerForm';
import { useSendOnce } from '../../shared/useSendOnce';
import { EMPTY_BUSINESS, newBusinessOf } from './newBusiness';

/** The business that the customer is registering. */
export function useNewBusiness(onCreated: (businessId: string) => void) {
  const form = useCustomerForm('new business', EMPTY_BUSINESS);
  const { send, ...sending } = useSendOnce({
    record: 'new business',
    form,
    failureText: 'Something went wrong. Try again.',
  });
  const isInFront = useIsInFront();
  const submit = () => {
    const business = newBusinessOf(form.values);
    void send({
      sends: business,
      // The key goes along with the business so that a repeated request can be recognized as the
      // same registration.
      post: (registrationKey) => createBusiness({ ...business, registrationKey }),
      close: (created) => {
        // Skips the callback when no created business is passed, or when the customer has moved to
        // another screen meanwhile.
        if (created && isInFront()) onCreated(created.id);
      },
    });
  };
  return { ...sending, values: form.values, change: form.change, submit };
}

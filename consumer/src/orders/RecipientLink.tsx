import { share } from '@marevo/device';
import { Button } from '@marevo/ui';
import { ignoreFailure } from '../api/call';
import type { OrderRecipient } from '../records/orders/orderRecord';

/** Whether somebody who receives an order for the customer knows of it. */
export const isRecipientReached = ({ confirmed, notice_status }: OrderRecipient): boolean =>
  confirmed === true || notice_status === 'EMAILED';

/** For a recipient whom Marevo could not reach: the customer sends them the page where they confirm. */
export function RecipientLink({ recipient, label }: { recipient: OrderRecipient; label: string }) {
  const { link } = recipient;
  if (!link || isRecipientReached(recipient)) return null;
  const message = `Please confirm you will receive my Marevo order: ${link}`;
  return (
    <Button variant="secondary" size="sm" onPress={() => ignoreFailure(() => share.text({ message }))}>
      {label}
    </Button>
  );
}

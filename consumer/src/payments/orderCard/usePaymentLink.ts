import { share } from '@marevo/device';
import { useState } from 'react';
import { getApiBaseUrl } from '../../api/baseUrl';
import type { FoodPaymentState } from './useFoodPayment';

/** The link through which somebody else pays. Only the card that made it knows its address, and can share it. */
export function usePaymentLink({ summary, act, createLink, cancelLink }: FoodPaymentState) {
  const [link, setLink] = useState<{ id: string; address: string }>();
  const open = summary?.payment_request;
  return {
    /** The id of the open link, if this card made it. */
    ownId: open?.payment_request_id === link?.id ? link?.id : undefined,
    create: () =>
      void createLink(({ path, payment_request_id }) =>
        setLink({ id: payment_request_id, address: getApiBaseUrl() + path }),
      ),
    share: () =>
      void act('shareLink', async ({ payment_request: fresh }, isSameSession) => {
        if (!link || fresh?.status !== 'OPEN' || fresh.payment_request_id !== link.id || !isSameSession()) return;
        await share.text({ message: link.address });
      }),
    cancel: () => void cancelLink(() => setLink(undefined)),
  };
}

import { InlineAlert, serverNow, TapShield } from '@marevo/ui';
import { useQuery } from '@tanstack/react-query';
import { useState } from 'react';
import { joined } from '../texts/joined';
import { orderDetailQuery } from './detail/orderDetailQuery';
import { timeDoubt } from './payingDoubt';
import { useCancelDoubt } from './useCancelDoubt';

/** What speaks against paying an order, for the place above its ways to pay. It reads nothing. */
export function BeforePaying({ orderId }: { orderId: string }) {
  const { data: record } = useQuery({ ...orderDetailQuery(orderId), enabled: false });
  // Reckoned once: nothing that comes late may move a way to pay.
  const [late] = useState(() => record && timeDoubt(record, serverNow()));
  const doubt = joined([useCancelDoubt(orderId), late], ' ');
  return (
    <>
      {doubt !== '' && <InlineAlert tone="warning">{`${doubt} Pay only if it is still wanted.`}</InlineAlert>}
      <TapShield key={doubt} />
    </>
  );
}

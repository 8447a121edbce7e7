import { InlineAlert, TapShield } from '@marevo/ui';
import { useSupportDoubt } from './useSupportDoubt';

/** Stands above the ways to pay. It may come late, and moves them: a tap that was meant for another button must not pay. */
export function AskedBeforePaying({ orderId }: { orderId: string }) {
  const doubt = useSupportDoubt(orderId);
  return (
    <>
      {doubt && <InlineAlert tone="warning">{doubt}</InlineAlert>}
      <TapShield key={doubt} />
    </>
  );
}

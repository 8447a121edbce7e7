import { InlineAlert, serverNow, TapShield } from '@marevo/ui';
import { useNavigation } from '@react-navigation/native';
import { useQuery } from '@tanstack/react-query';
import { useState } from 'react';
import type { ConsumerNavigation } from '../navigation/ConsumerScreen';
import { useMayBePaidYet } from '../payments/useMayBePaidYet';
import { orderDetailQuery } from './detail/orderDetailQuery';
import { BuyAgain } from './extras/BuyAgain';
import { useBoughtAgain } from './extras/boughtAgain';
import { usePinState } from './lost/usePinState';
import { isAgainstPaying, payingDoubt, timeDoubt } from './payingDoubt';
import { AskedBeforePaying } from './support/AskedBeforePaying';
import { useCancelDoubt } from './useCancelDoubt';

/** Stands above the ways to pay an order: what speaks against paying it, and the same goods as a new order. */
export function BeforePaying({ orderId, isFood }: { orderId: string; isFood: boolean }) {
  const navigation = useNavigation<ConsumerNavigation>();
  const { data: record } = useQuery({ ...orderDetailQuery(orderId), enabled: false });
  // Worked out once: a warning that came later would move the buttons to pay.
  const [late] = useState(() => record && timeDoubt(record, serverNow()));
  const cancelled = useCancelDoubt(orderId);
  const pin = usePinState(orderId, { isFood });
  const again = useBoughtAgain(orderId);
  const mayBePaidYet = useMayBePaidYet(orderId);
  const doubt = payingDoubt({ late, cancelled, pin, ...again, mayBePaidYet, recipient: record?.recipient });
  const mayPayNow = pin === 'arrived' && !late && !cancelled && !again.isBoughtAgain;
  return (
    <>
      {doubt !== '' && <InlineAlert tone={mayPayNow ? 'success' : 'warning'}>{doubt}</InlineAlert>}
      {/* Not for food, which is ordered from its menu. Nor for a cancelled part: this would buy all of it again. */}
      {isAgainstPaying({ cancelled, pin }) && !mayBePaidYet && !isFood && (
        <BuyAgain orderId={orderId} insteadOfPaying onOpenCart={() => navigation.navigate('Cart')} />
      )}
      {!cancelled && <AskedBeforePaying orderId={orderId} />}
      <TapShield key={doubt} />
    </>
  );
}

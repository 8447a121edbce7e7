import { InlineAlert, serverNow, TapShield } from '@marevo/ui';
import { useNavigation } from '@react-navigation/native';
import { useQuery } from '@tanstack/react-query';
import { useState } from 'react';
import type { ConsumerNavigation } from '../navigation/ConsumerScreen';
import { useMayBePaidYet } from '../payments/useMayBePaidYet';
import { orderDetailQuery } from './detail/orderDetailQuery';
import { BuyAgain } from './extras/BuyAgain';
import { useIsBoughtAgain } from './extras/boughtAgain';
import { usePinState } from './lost/usePinState';
import { isAgainstPaying, payingDoubt, timeDoubt } from './payingDoubt';
import { useCancelDoubt } from './useCancelDoubt';

/** What speaks against paying an order, for the place above its ways to pay, and the same goods as a new order. */
export function BeforePaying({ orderId, isFood }: { orderId: string; isFood: boolean }) {
  const navigation = useNavigation<ConsumerNavigation>();
  const { data: record } = useQuery({ ...orderDetailQuery(orderId), enabled: false });
  // Reckoned once: nothing that comes late may move a way to pay.
  const [late] = useState(() => record && timeDoubt(record, serverNow()));
  const cancelled = useCancelDoubt(orderId);
  const pin = usePinState(orderId, { isFood });
  const isBoughtAgain = useIsBoughtAgain(orderId);
  const mayBePaidYet = useMayBePaidYet(orderId);
  const doubt = payingDoubt({ late, cancelled, pin, isBoughtAgain, mayBePaidYet, recipient: record?.recipient });
  const isWarning = late || cancelled || isBoughtAgain || pin === 'lost';
  return (
    <>
      {doubt !== '' && <InlineAlert tone={isWarning ? 'warning' : 'info'}>{doubt}</InlineAlert>}
      {/* Food is ordered from its menu. Where only a part was given up, all would be bought again. */}
      {isAgainstPaying({ cancelled, pin }) && !mayBePaidYet && !isFood && (
        <BuyAgain orderId={orderId} insteadOfPaying onOpenCart={() => navigation.navigate('Cart')} />
      )}
      <TapShield key={doubt} />
    </>
  );
}

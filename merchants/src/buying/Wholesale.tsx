import { Screen } from '@marevo/ui';
import { useState } from 'react';
import { useBackTo } from '../navigation/useBackTo';
import type { WholesaleScreenProps } from '../navigation/WholesaleScreen';
import { useAuth } from '../session/MerchantAuthContext';
import { BuySection } from './BuySection';
import { MemberWholesale } from './MemberWholesale';

/** The first screen: goods and shops, orders, the cart and the saved lists. */
export function Wholesale(props: WholesaleScreenProps<'Wholesale'>) {
  const { assistedDiscovery, session } = useAuth();
  const { params } = props.route;
  const opening = useOpenings(params);
  const back = useBackTo('Home');
  if (!assistedDiscovery) return <MemberWholesale {...props} opening={opening} back={back} />;
  return (
    <Screen title="Buy stock" back={back} testID="wholesale-screen">
      <BuySection
        key={`${session?.merchantId} ${opening}`}
        initialTab={params?.buyTab}
        pastOrders={params?.pastOrders}
      />
    </Screen>
  );
}

/** Counts how often the screen was opened with parameters, so that the same tab can be asked for again. */
function useOpenings(params: object | undefined): number {
  const [last, setLast] = useState({ params, count: 0 });
  if (last.params === params) return last.count;
  const next = { params, count: last.count + 1 };
  setLast(next);
  return next.count;
}

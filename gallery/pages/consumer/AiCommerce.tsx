import { AiCommerce, ConsumerNavigation } from '@marevo/consumer/parts';
import { type ComponentProps, useState } from 'react';
import { CustomerSession } from '../../frame/CustomerShop';

export const bare = true;

type ScreenTarget = Parameters<ComponentProps<typeof AiCommerce>['onOpen']>[0];

/** No screen of the shop leads to this conversation. What it opens takes its place here. */
export function Page() {
  const [target, setTarget] = useState<ScreenTarget>();
  return (
    <CustomerSession assisted={false}>
      {target ? (
        <ConsumerNavigation
          initialState={{ routes: [{ name: 'Home' }, { name: target.route, params: target.params }] }}
        />
      ) : (
        <AiCommerce onOpen={setTarget} />
      )}
    </CustomerSession>
  );
}

import { ConsumerNavigator, type ScreenTarget } from '@marevo/consumer/parts';
import { type ReactNode, useState } from 'react';
import { CustomerSession } from './CustomerShop';

interface UnlinkedScreenProps {
  children: (onOpen: (screen: ScreenTarget) => void) => ReactNode;
}

/** For a screen to which nothing in the shop leads. What it opens takes its place here. */
export function UnlinkedScreen({ children }: UnlinkedScreenProps) {
  const [target, setTarget] = useState<ScreenTarget>();
  return (
    <CustomerSession assisted={false}>
      {target ? (
        <ConsumerNavigator
          initialState={{ routes: [{ name: 'Home' }, { name: target.route, params: target.params }] }}
        />
      ) : (
        children(setTarget)
      )}
    </CustomerSession>
  );
}

import {
  MERCHANT_TOOLS,
  MerchantNavigationContext,
  parentOf,
  routeAllowed,
  WholesaleNavigator,
} from '@marevo/merchants/parts';
import { EmptyState, Screen, ScreenContainer } from '@marevo/ui';
import { type ComponentProps, useMemo, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { MerchantChats } from './MerchantChats';

const CHATS = ['Chats', 'ChatThread'];

type InitialState = ComponentProps<typeof WholesaleNavigator>['initialState'];

const IN_STACK = [
  'Wholesale',
  'WholesalerCatalogue',
  'WholesaleOfferDetail',
  'PurchaseOrder',
  ...Object.keys(MERCHANT_TOOLS.screens ?? {}),
];

interface OtherScreen {
  route: string;
  params?: object;
}

interface MerchantMenusProps {
  initialState?: InitialState;
  /** Stands in front at first. */
  initialOther?: OtherScreen;
}

/**
 * The wholesale screens within the menus of a merchant's own app. The other screens of that app are not part of this
 * project: a plain page names them, and leads back. Only the chats are there, to try what is made for them.
 */
export function MerchantMenus({ initialState, initialOther }: MerchantMenusProps) {
  const [wholesale, setWholesale] = useState({ opening: 0, state: initialState });
  const [other, setOther] = useState(initialOther);

  const menus = useMemo(() => {
    const open = (name: string, params?: object) => {
      const isInStack = IN_STACK.includes(name);
      setOther(isInStack ? undefined : { route: name, params });
      if (!isInStack) return;
      const routes = [{ name: 'Wholesale' }, { name, params }].slice(name === 'Wholesale' ? 1 : 0);
      setWholesale(({ opening }) => ({ opening: opening + 1, state: { routes } }));
    };
    return { parentOf, routeAllowed, open };
  }, []);

  return (
    <MerchantNavigationContext value={menus}>
      {other && CHATS.includes(other.route) && <MerchantChats {...other.params} onBack={() => setOther(undefined)} />}
      {other && !CHATS.includes(other.route) && (
        <ScreenContainer>
          <Screen title={other.route} back={{ label: 'Back', onPress: () => setOther(undefined) }}>
            <EmptyState
              icon="store"
              title="In the merchant's own app"
              description={`This opens ${other.route} ${JSON.stringify(other.params ?? {})}`}
            />
          </Screen>
        </ScreenContainer>
      )}
      <View style={other ? styles.hidden : styles.shown}>
        <WholesaleNavigator key={wholesale.opening} initialState={wholesale.state} />
      </View>
    </MerchantNavigationContext>
  );
}

const styles = StyleSheet.create({ shown: { flex: 1 }, hidden: { display: 'none' } });

import {
  MERCHANT_TOOLS,
  MerchantNavigationContext,
  parentOf,
  routeAllowed,
  WholesaleNavigator,
} from '@marevo/merchants/parts';
import { type ComponentProps, useMemo, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { Column } from './Column';
import { MerchantChats } from './MerchantChats';
import { OtherMerchantScreen } from './OtherMerchantScreen';
import { SupportChat } from './SupportChat';

const CHATS = ['Chats', 'ChatThread', 'Help'];

type InitialState = ComponentProps<typeof WholesaleNavigator>['initialState'];

const IN_STACK = [
  'Wholesale',
  'WholesalerCatalogue',
  'WholesaleOfferDetail',
  'PurchaseOrder',
  'Orders',
  ...Object.keys(MERCHANT_TOOLS.screens ?? {}),
];

/** In the gallery, a shop's orders stand on this page. */
const SHOP = { name: 'Wholesale', params: { wholesaleSide: 'SELL' } };

/** A wholesale screen above the page that leads to it. */
export function routesTo(name: string, params?: object) {
  if (name === 'Orders') return [SHOP];
  if (name === 'Wholesale' && params && 'farm' in params) return [{ name: 'Wholesale' }, { name, params }];
  if (name === 'Wholesale') return [{ name, params }];
  const isSale = params && 'side' in params && params.side === 'SELLER';
  return [isSale ? SHOP : { name: 'Wholesale' }, { name, params }];
}

/**
 * In the merchants' app, the usual categories stand below a menu that is missing here. So "Back" leads to the page from
 * which they were opened.
 */
const parentHere: typeof parentOf = (route, capabilities) =>
  route === 'BusinessCategories' ? { route: 'Wholesale', label: 'Buy stock' } : parentOf(route, capabilities);

interface OtherScreen {
  route: string;
  params?: object;
}

interface MerchantMenusProps {
  initialState?: InitialState;
  /** The screen that stands in front at first. */
  initialOther?: OtherScreen;
}

/**
 * The wholesale screens within the menus of a merchant's own app. The other screens of that app are not part of this
 * project: a plain page says so, and leads back. Only the chats are there, to try what is made for them.
 */
export function MerchantMenus({ initialState, initialOther }: MerchantMenusProps) {
  const [wholesale, setWholesale] = useState({ opening: 0, state: initialState });
  const [other, setOther] = useState(initialOther);

  const menus = useMemo(() => {
    const open = (name: string, params?: object) => {
      const isInStack = IN_STACK.includes(name);
      setOther(isInStack ? undefined : { route: name, params });
      if (!isInStack) return;
      setWholesale(({ opening }) => ({ opening: opening + 1, state: { routes: routesTo(name, params) } }));
    };
    return { parentOf: parentHere, routeAllowed, open };
  }, []);

  const close = () => setOther(undefined);
  const isChat = other !== undefined && CHATS.includes(other.route);
  const Chat = other?.route === 'Help' ? SupportChat : MerchantChats;
  return (
    <MerchantNavigationContext value={menus}>
      {isChat && <Chat {...other.params} onBack={close} />}
      <View style={isChat ? styles.hidden : styles.shown}>
        <Column>
          {other && !isChat && <OtherMerchantScreen {...other} onBack={close} />}
          <View style={other ? styles.hidden : styles.shown}>
            <WholesaleNavigator key={wholesale.opening} initialState={wholesale.state} />
          </View>
        </Column>
      </View>
    </MerchantNavigationContext>
  );
}

const styles = StyleSheet.create({ shown: { flex: 1 }, hidden: { display: 'none' } });

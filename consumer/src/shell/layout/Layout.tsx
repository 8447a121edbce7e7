/*
 * Builds the frame around the stack of screens and decides from the active route, the keyboard,
 * the session and assisted mode which parts of it show. The cart and chats queries feed the
 * header, the tabs and the browse shortcut. Screens get the keyboard state and the shortcut's
 * visibility through contexts, and report additions or a business assistant back through two
 * others. What floats is stacked from the bottom: the shortcut lifts the assistant button, and
 * both lift the offline banner.
 */
import {
  ASSISTANT_FAB_CLEARANCE,
  AssistantBackBar,
  FrameWidthContext,
  NavShell,
  OfflineBanner,
  setHandoverLocationSource,
  TapShield,
  useTheme,
} from '@marevo/ui';
import { useNavigation } from '@react-navigation/native';
import { useQuery } from '@tanstack/react-query';
import { type ReactNode, useEffect } from 'react';
import { Platform, StyleSheet, View } from 'react-native';
import { BusinessAssistantEntryContext } from '../../business/BusinessAssistantEntryContext';
import { isBusinessWorkspaceRoute } from '../../business/isBusinessWorkspaceRoute';
import { BrowseFloatingCart } from '../../cart/browseCart/BrowseFloatingCart';
import {
  BROWSE_CART_CLEARANCE,
  BrowseCartShortcutContext,
  BrowseCartVisibleContext,
} from '../../cart/browseCart/browseCart';
import { useBrowseCartShortcut } from '../../cart/browseCart/useBrowseCartShortcut';
import { cartQuery, cartUnits } from '../../cart/cartQuery';
import { useOpenCheckout } from '../../cart/placed/useOrderWork';
import { chatsQuery, unreadChats } from '../../chats/chatsQuery';
import { followCart } from '../../checkout/CartChoices';
import { ConsumerEditingContext, useConsumerEditingState } from '../../navigation/ConsumerEditingContext';
import type { ConsumerContainer } from '../../navigation/ConsumerScreen';
import { useOrdersOfGoneCart } from '../../orders/list/useOrdersOfGoneCart';
import { locationProvider } from '../../places/locationProvider';
import { useAuth } from '../../session/ConsumerAuthContext';
import { FloatingAssistant, useFloatingAssistant } from './FloatingAssistant';
import { isAssistantScreen, isConversation } from './floatingControls';
import { navItems } from './navItems';
import { tabFor } from './routeTabs';
import { ShopHeader } from './ShopHeader';
import { useBusinessAssistantEntry } from './useBusinessAssistantEntry';

// Runs once, when this module loads, and hands over the function itself, not a position.
setHandoverLocationSource(locationProvider.getCurrentPosition);

/** How wide the shop is in a wide browser. */
export const COLUMN_WIDTH = 480;

/** In a wide browser, the wheel also scrolls the page from beside it. */
const WHEEL_BESIDE = Platform.OS === 'web' && {
  // Acts only when the pointer is over the bare window beside the column. Wheel events from inside
  // the column bubble up here with another target, and the browser scrolls for those already. In a
  // window 1200 wide the column spans 360 to 840, so the probe looks at x = 600, at the height of
  // the pointer, and scrolls the topmost element there whose vertical overflow is `auto`.
  onWheel({ target, currentTarget, clientY, deltaY }: WheelEvent) {
    if (target !== currentTarget) return;
    const inColumn = document.elementsFromPoint(window.innerWidth / 2, clientY);
    inColumn.find((one) => getComputedStyle(one).overflowY === 'auto')?.scrollBy(0, deltaY);
  },
};

interface LayoutProps {
  /** The screen in front; none before the navigation is ready. */
  activeRoute: string | undefined;
  /** The stack of screens. */
  children: ReactNode;
}

/**
 * Finds the orders of a cart that has gone, even if its page isn't open. A component of its own, so that no read of the
 * orders draws the whole frame again.
 */
function OrdersOfGoneCart() {
  useOrdersOfGoneCart();
  return null;
}

/** What stands around all screens: header, tabs and what floats above them. */
export function Layout({ activeRoute, children }: LayoutProps) {
  // A theme that sets no colour for conversations gets its plain surface there.
  const { surface, conversationSurface = surface } = useTheme();
  const navigation = useNavigation<ConsumerContainer>();
  const { session, assisted = false } = useAuth();
  const isKeyboardUp = useConsumerEditingState(activeRoute);
  const businessAssistant = useBusinessAssistantEntry();

  // Can also be 'assistant', which matches no tab in the bar but still selects the conversation
  // background.
  const tab = tabFor(activeRoute);
  const isBusiness = isBusinessWorkspaceRoute(activeRoute);
  const isBrowsing = activeRoute === 'BrowseHub' || activeRoute === 'BrowseResults';
  // Neither query runs without a session, or in a business, where the tabs and the way to the cart
  // are left out. A disabled query can still return what is cached, so `cart` and `chats` may be
  // defined while this is false.
  const isReading = session !== null && !isBusiness;
  // An agent has no chats tab, so there is nothing to count for one.
  const { data: chats } = useQuery({ ...chatsQuery(), enabled: isReading && !assisted });
  const { data: cart } = useQuery({ ...cartQuery, enabled: isReading });
  // Passes each new cart on after the render, and skips the time before the first answer, when
  // there is none to follow.
  useEffect(() => {
    if (cart) followCart(cart);
  }, [cart]);
  const shortcut = useBrowseCartShortcut(cart);
  const openCheckout = useOpenCheckout();
  // Only the display depends on the route and the keyboard. The count itself lives on in
  // `shortcut`, which is why the shortcut returns when the customer comes back to browsing or the
  // keyboard closes.
  const showShortcut = shortcut.count > 0 && isBrowsing && !isKeyboardUp && !assisted;
  // Shared by the assistant button and the offline banner, so both move by the same amount when
  // the shortcut appears.
  const raisedBy = showShortcut ? BROWSE_CART_CLEARANCE : 0;
  // Called for agents too, because hooks must run in the same order on each render; the next line
  // drops the result for them.
  const assistant = useFloatingAssistant({ activeRoute, isKeyboardUp, openForBusiness: businessAssistant.open });
  // Either whose assistant to offer, 'shop' or 'business', or a falsy value for no button.
  const floating = !assisted && assistant;

  return (
    <View {...WHEEL_BESIDE} style={styles.window}>
      <OrdersOfGoneCart />
      <View style={styles.column}>
        <NavShell
          tone="surface"
          itemRole="tab"
          items={navItems({ active: tab, assisted, unreadChats: unreadChats(chats), navigation })}
          showNav={!isBusiness}
          header={
            // Above the keyboard of a small phone, a message box needs the room of the header.
            !isBrowsing &&
            !(isKeyboardUp && isConversation(activeRoute)) && (
              <ShopHeader units={cartUnits(cart)} onCart={isBusiness ? undefined : () => navigation.navigate('Cart')} />
            )
          }
        >
          <View
            style={[
              styles.main,
              { backgroundColor: tab === 'assistant' || tab === 'chats' ? conversationSurface : surface },
            ]}
          >
            {isAssistantScreen(activeRoute) && navigation.canGoBack() && (
              <AssistantBackBar onBack={() => navigation.goBack()} />
            )}
            <ConsumerEditingContext value={isKeyboardUp}>
              <BusinessAssistantEntryContext value={businessAssistant.register}>
                <BrowseCartShortcutContext value={shortcut.report}>
                  <BrowseCartVisibleContext value={showShortcut}>
                    <FrameWidthContext value={COLUMN_WIDTH}>
                      <View style={styles.main}>{children}</View>
                    </FrameWidthContext>
                  </BrowseCartVisibleContext>
                </BrowseCartShortcutContext>
              </BusinessAssistantEntryContext>
            </ConsumerEditingContext>
            <OfflineBanner below={raisedBy + (floating ? ASSISTANT_FAB_CLEARANCE : 0)} />
            {floating && (
              <FloatingAssistant
                of={floating}
                activeRoute={activeRoute}
                navigation={navigation}
                openForBusiness={businessAssistant.open}
                raisedBy={raisedBy}
              />
            )}
            {showShortcut && (
              <BrowseFloatingCart
                kind={shortcut.kind}
                count={shortcut.count}
                onCheckout={shortcut.kind === 'used' ? () => navigation.navigate('UsedCheckout') : openCheckout}
                onDismiss={shortcut.dismiss}
              />
            )}
            {shortcut.count > 0 && !assisted && (
              // The first goods bring the shortcut to where a second tap on "+" may be on its way, and move the
              // assistant.
              <View style={styles.floating}>
                <TapShield forNewcomer />
              </View>
            )}
          </View>
        </NavShell>
      </View>
    </View>
  );
}

/**
 * `minHeight: 0` lets the main area become smaller than its content on the web, so that long
 * screens scroll inside it instead of stretching the frame. The `floating` layer is as high as the
 * shortcut and the assistant button together, and `box-none` lets touches through wherever no
 * child of it takes them.
 */
const styles = StyleSheet.create({
  window: { flex: 1, alignItems: 'center' },
  column: { flex: 1, width: '100%', maxWidth: COLUMN_WIDTH },
  main: { flex: 1, minHeight: 0 },
  floating: {
    position: 'absolute',
    left: 0,
    right: 0,
    bottom: 0,
    height: BROWSE_CART_CLEARANCE + ASSISTANT_FAB_CLEARANCE,
    pointerEvents: 'box-none',
  },
});

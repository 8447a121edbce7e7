import type { ConsumerRoute } from '../../navigation/routes';
import { isConsumerRoute, tabFor } from './routeTabs';

/** Screens with a bar or a task of their own at the bottom. */
const NO_ASSISTANT_FAB_ROUTES: ReadonlySet<ConsumerRoute> = new Set([
  'ContextChat',
  'OpsChat',
  'MerchantChat',
  'SupportThread',
  'SupportCase',
  'Checkout',
  'MerchantSearch',
  'C2cChat',
  'AssetLead',
  'UsedCheckout',
  'AssetDeal',
  'Cart',
  'ProfessionalEnquiry',
  'FarmCart',
  'DeepLink',
  'PasswordSecurity',
  'PaymentAccounts',
  'BusinessAccounts',
  'BusinessWorkspace',
] as const);

export const showAssistantFab = (route: string | undefined): boolean =>
  isConsumerRoute(route) && tabFor(route) !== 'assistant' && !NO_ASSISTANT_FAB_ROUTES.has(route);

export const isAssistantScreen = (route: string | undefined): boolean =>
  tabFor(route) === 'assistant' && route !== 'DeepLink';

const WITHOUT_MESSAGE_BOX: readonly (string | undefined)[] = [
  'ChatHistory',
  'MerchantSearch',
] satisfies ConsumerRoute[];

/** Whether people write on this screen, to each other or to the assistant. */
export const isConversation = (route: string | undefined): boolean =>
  isAssistantScreen(route) || (tabFor(route) === 'chats' && !WITHOUT_MESSAGE_BOX.includes(route));

/** Where a screen offers the assistant: in its header, by the floating button, or not at all. */
export function floatingControlsFor(route: string | undefined, splitChats: boolean, isKeyboardUp = false) {
  const assistantInHeader = splitChats && route === 'ChatHistory';
  return { assistantInHeader, assistant: !isKeyboardUp && !assistantInHeader && showAssistantFab(route) };
}

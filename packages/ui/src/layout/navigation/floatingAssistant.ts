/** Height of the floating assistant button. */
export const ASSISTANT_FAB_SIZE = 56;

/** Room that scrolling content leaves at its end wherever the button floats over it. */
export const ASSISTANT_FAB_CLEARANCE = 88;

/** Screens with a bar or a task of their own at the bottom, in all apps of the family. */
const ASSISTANT_FAB_HIDDEN_ROUTES: readonly string[] = [
  'DeepLink',
  'PasswordSecurity',
  'ChatThread',
  'Checkout',
  'UsedCheckout',
  'FarmCart',
  'Cart',
  'Pos',
  'PosManage',
  'PurchaseOrder',
  'CustomerAssistance',
  'PayoutAccounts',
  'PaymentAccounts',
  'PartnerChats',
  'WorkerChats',
  'SupportQueue',
  'SupportCaseDetail',
  'MessagingModeration',
];

interface FloatingAssistantOptions {
  /** The assistant's own screens. */
  aiRoutes: readonly string[];
  hiddenOn?: readonly string[];
  chatInbox?: string;
  /** The wide layout is in use. */
  wide?: boolean;
}

/**
 * Whether the assistant button floats on a route, and the room that its content must leave for it.
 * @public
 */
export function floatingAssistantFor(
  route: string | null | undefined,
  { aiRoutes, hiddenOn = [], chatInbox = 'Chat', wide = false }: FloatingAssistantOptions,
): { show: boolean; clearance: number } {
  if (!route || [ASSISTANT_FAB_HIDDEN_ROUTES, aiRoutes, hiddenOn].some((routes) => routes.includes(route))) {
    return { show: false, clearance: 0 };
  }
  // The inbox itself leaves room for the button.
  if (route === chatInbox) return { show: !wide, clearance: 0 };
  return { show: true, clearance: ASSISTANT_FAB_CLEARANCE };
}

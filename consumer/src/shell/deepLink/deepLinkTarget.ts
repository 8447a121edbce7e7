import { type DeepLinkResolution, type DeepLinkScreens, resolveDeepLink } from '@marevo/ui';
import type { ScreenTarget } from '../../navigation/openScreen';
import { isRouteValue } from '../../navigation/params/paramRules';
import type { ConsumerRoute, ConsumerRouteParams } from '../../navigation/routes';

/** A `ScreenTarget` as links name it, with `screen` for its route. */
export type LinkedScreen = {
  [Route in ConsumerRoute]: { screen: Route } & Omit<Extract<ScreenTarget, { route: Route }>, 'route'>;
}[ConsumerRoute];

/** What the platform can point at here, and the screen that shows it. */
const DEEP_LINK_TABLE: DeepLinkScreens<LinkedScreen> = {
  CHAT_THREAD: (threadId) => ({ screen: 'OpsChat', params: { threadId } }),
  ORDER: (orderId) => ({ screen: 'OrderDetail', params: { orderId } }),
  DELIVERY: () => ({ screen: 'Orders' }),
  RETURN: (orderId) => ({ screen: 'OrderDetail', params: { orderId } }),
  DISPUTE: (orderId) => ({ screen: 'OrderDetail', params: { orderId } }),
  REFUND: () => ({ screen: 'Orders' }),
  SUPPORT_CASE: (caseId) => ({ screen: 'SupportCase', params: { caseId } }),
};

/** These may also be opened as a conversation about them. */
const CONVERSATION_TYPES = ['ORDER', 'REFUND'] as const;

/** Where a link leads; nothing for one that this app can't open. */
export function deepLinkTarget({
  type,
  id,
  mode,
}: ConsumerRouteParams['DeepLink'] = {}): DeepLinkResolution<LinkedScreen> | undefined {
  if (!isRouteValue(id) || typeof type !== 'string' || !Object.hasOwn(DEEP_LINK_TABLE, type)) return undefined;
  return resolveDeepLink({ type, id, mode }, DEEP_LINK_TABLE, CONVERSATION_TYPES, 'Home');
}

/*
 * Decides whether loose values describe a conversation about an order or refund. Route parameters
 * and thread entries pass through the same checks in resolvedContext, so both sources yield an
 * equally complete context or undefined.
 */
import type { AssistantThreadEntry } from '../../api/calls/assistant';
import { isRouteValue, paramsOf } from '../../navigation/params/paramRules';

/** The order or refund that a conversation with the assistant is about. */
export interface ContextChatParams {
  conversationId: string;
  contextId: string;
  contextType: 'ORDER' | 'REFUND';
  label: string;
}

/**
 * Stands in for a label that is missing or blank.
 */
const LABEL = { ORDER: 'Order', REFUND: 'Refund' };

export function resolvedContext(params: unknown): ContextChatParams | undefined {
  const { conversationId, contextId, contextType, label } = paramsOf(params);
  if (!isRouteValue(conversationId) || !isRouteValue(contextId)) return undefined;
  // Besides refusing other types, this narrows contextType so that it can index LABEL below.
  if (contextType !== 'ORDER' && contextType !== 'REFUND') return undefined;
  return { conversationId, contextId, contextType, label: isRouteValue(label) ? label : LABEL[contextType] };
}

export function contextFromThreads(
  conversationId: string,
  threads: readonly AssistantThreadEntry[],
): ContextChatParams | undefined {
  // Without a match the fields below are all undefined, and resolvedContext refuses them, so an
  // unknown id needs no branch of its own.
  const thread = threads.find(({ conversation_id }) => conversation_id === conversationId);
  return resolvedContext({
    conversationId: thread?.conversation_id,
    contextType: thread?.context_type,
    contextId: thread?.context_id,
    label: thread?.label,
  });
}

import type { ConsumerScreenProps } from '../../navigation/ConsumerScreen';
import { ContextConversation } from './ContextConversation';
import { RecoverContext } from './RecoverContext';
import { resolvedContext } from './resolvedContext';

/** A conversation with the assistant about one order or refund. */
export function ContextChat({ route: { params } }: ConsumerScreenProps<'ContextChat'>) {
  const context = resolvedContext(params);
  return context ? <ContextConversation context={context} /> : <RecoverContext id={params.conversationId} />;
}

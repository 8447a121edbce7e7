import { Button, type DeepLinkResolution, EmptyState, LoadError, LoadingSkeleton } from '@marevo/ui';
import { StackActions, useFocusEffect } from '@react-navigation/native';
import { useCallback, useState } from 'react';
import { openContextThread } from '../../api/calls/assistant';
import type { ConsumerScreenProps } from '../../navigation/ConsumerScreen';
import { deepLinkTarget, type LinkedScreen } from './deepLinkTarget';

type Conversation = Extract<DeepLinkResolution<LinkedScreen>, { kind: 'conversation' }>;

/** Opens what a notification or a link points at, which then takes the place of this screen. */
export function DeepLink({ route, navigation }: ConsumerScreenProps<'DeepLink'>) {
  const { type, id, mode } = route.params ?? {};
  const [failure, setFailure] = useState<{ error: unknown; fallback: Conversation['fallback'] }>();
  const [tries, setTries] = useState(0);
  const isUsable = deepLinkTarget({ type, id, mode }) !== undefined;

  const giveWayTo = useCallback(
    ({ screen, params }: LinkedScreen) => navigation.dispatch(StackActions.replace(screen, params)),
    [navigation],
  );

  useFocusEffect(
    // biome-ignore lint/correctness/useExhaustiveDependencies(tries): each try opens the link anew.
    useCallback(() => {
      let isCurrent = true;
      const open = async (target: Conversation) => {
        try {
          const context = { type: target.type, id: target.id } as Parameters<typeof openContextThread>[0];
          const { conversation_id: conversationId, label } = await openContextThread(context);
          if (!isCurrent) return;
          giveWayTo({
            screen: 'ContextChat',
            params: { conversationId, label, contextType: target.type, contextId: target.id },
          });
        } catch (error) {
          if (isCurrent) setFailure({ error, fallback: target.fallback });
        }
      };
      setFailure(undefined);
      const target = deepLinkTarget({ type, id, mode });
      if (target?.kind === 'screen') giveWayTo(target);
      if (target?.kind === 'conversation') void open(target);
      return () => {
        isCurrent = false;
      };
    }, [type, id, mode, tries, giveWayTo]),
  );

  if (!isUsable) {
    return (
      <EmptyState
        icon="help"
        title="We couldn't open this link"
        description="You can still use Marevo."
        action={{ label: 'Go to Home', onPress: () => giveWayTo({ screen: 'Home' }) }}
      />
    );
  }
  if (!failure) return <LoadingSkeleton rows={3} label="Opening" />;
  const { error, fallback } = failure;
  return (
    <>
      <LoadError error={error} title="Couldn't open this chat" onRetry={() => setTries((count) => count + 1)} />
      <Button variant="secondary" onPress={() => giveWayTo(fallback)}>
        Open orders
      </Button>
    </>
  );
}

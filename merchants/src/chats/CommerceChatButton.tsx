/*
 * Shows a button that opens a chat about one record and then moves to the thread. A press asks the
 * server through a single-action runner, and the answer leads to navigation or to a message under
 * the button. A support request carries an id that outlives a failed try, so pressing again asks
 * for the same case and not a second one.
 */
import { AnswerAlert, Button, errorMessage, recoverChatOpen, Stack, useNetworkStatus } from '@marevo/ui';
import { harmless, isDefiniteRefusal, requestKey, useOneAction } from '@marevo/ui/writes';
import { useNavigation } from '@react-navigation/native';
import { useRef, useState } from 'react';
import { openCommerceSupport, openWholesaleOrderChat } from '../api/calls/commerceChat';
import { captureSessionGuard } from '../api/clientSession';
import { useMerchantNavigation } from '../navigation/MerchantNavigation';
import type { CommerceChatButtonProps } from '../navigation/MerchantTools';
import type { CommerceRecord } from '../records/CommerceRecord';
import { useMyPermissions } from '../session/capabilities';
import { useAuth } from '../session/MerchantAuthContext';

const newRequest = () => requestKey('commerce-', 10);

/** Opens a chat about a record: with the other business, or with Marevo's support. */
export function CommerceChatButton({ record, peer = false, label, disabled, mayChat }: CommerceChatButtonProps) {
  // Permissions that are not known yet count as missing.
  const managesOrders = useMyPermissions()?.includes('orders.manage') ?? false;
  const { online } = useNetworkStatus();
  const { session } = useAuth();
  const screen = useNavigation();
  const { open } = useMerchantNavigation();
  const { busy, run } = useOneAction();
  const request = useRef<string>(undefined);
  const [failure, setFailure] = useState<string>();
  // An explicit mayChat wins over the permission, so false hides the button even from a member who
  // manages orders. The return comes after the hooks, because React needs them in the same order
  // on each render.
  if (!(mayChat ?? managesOrders)) return null;

  const openChat = () =>
    run('open', async () => {
      setFailure(undefined);
      // Has to be taken before the request starts, since it is what the answer is compared with.
      const isSameSession = captureSessionGuard();
      // An id left from a try with an unknown outcome is used again.
      request.current ??= newRequest();
      try {
        const { thread_id } = await harmless(
          peer ? openWholesaleOrderChat(record.id) : openSupport(record, request.current),
        );
        // The chat is open, so the next press may ask for another case.
        request.current = undefined;
        // A user who has gone on to another page stays there, and finds the chat among the others.
        if (isSameSession() && screen.isFocused()) open('ChatThread', { threadId: thread_id });
      } catch (error) {
        // After a definite refusal the id can go. After other failures the server may have opened
        // the case already, so the id stays for the retry.
        if (isDefiniteRefusal(error)) request.current = undefined;
        if (isSameSession()) setFailure(errorMessage(error, 'Could not open chat. Try again.'));
      }
    });
  return (
    <Stack gap={2}>
      <Button
        block
        size="lg"
        variant="secondary"
        icon={peer ? 'message' : 'support'}
        disabled={disabled || !online || !session}
        loading={busy}
        onPress={() => void openChat()}
      >
        {failure ? 'Retry chat' : label}
      </Button>
      {failure && <AnswerAlert tone="alert">{failure}</AnswerAlert>}
    </Stack>
  );
}

/** A second try leads to the same case, also after a restart of the app. */
const openSupport = (record: CommerceRecord, requestId: string) =>
  recoverChatOpen(`commerce-support:${record.type}:${record.id}:${record.offerId ?? ''}`, requestId, (id) =>
    openCommerceSupport(record, id),
  );

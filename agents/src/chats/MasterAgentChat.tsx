/*
 * Shows one button that posts to the network chat path under `base` and hands the thread id from
 * the answer to `onOpen`. A failure of the call appears below the button.
 */
import { Button } from '@marevo/ui';
import { harmless, withRecord } from '@marevo/ui/writes';
import { request } from '../session/request';
import { FailureOf } from '../shared/FailureOf';
import { useAgentAction } from '../shared/useAgentAction';

interface MasterAgentChatProps {
  base: string;
  onOpen: (thread: string) => void;
}

/** Opens the chat with the business that looks after the agent. */
export function MasterAgentChat({ base, onOpen }: MasterAgentChatProps) {
  const { act, failure, buttonState } = useAgentAction();
  // The name 'open' ties this call to the button's state and to the failure shown below, so all
  // three must use it.
  const open = () =>
    act(
      'open',
      () => harmless(withRecord(request<{ thread_id: string }>(`${base}/chat/network`, { method: 'POST' }))),
      ({ thread_id }) => onOpen(thread_id),
    );
  return (
    <>
      <Button block variant="secondary" icon="users" onPress={open} {...buttonState('open')}>
        Message your Master Agent
      </Button>
      <FailureOf action="open" failure={failure} />
    </>
  );
}

import { useRef, useState } from 'react';
import { recoverChatOpen } from '../../../offline/journal/recoverChatOpen';
import { isDefiniteRefusal } from '../../../writes/isDefiniteRefusal';
import { requestKey } from '../../../writes/requestKey';
import type { HumanChatApi } from '../../humanChatApi';

/** What the user needs help with, and the request for it, which keeps its id until its outcome is known. */
export function useSupportRequest(hasTopics: boolean) {
  const [subject, setSubject] = useState('');
  /** The topic of a request that may have arrived. Another one would open a second case. */
  const [sent, setSent] = useState('');
  const requestId = useRef<string>(undefined);
  const wanted = sent || subject.trim();

  const settle = () => {
    requestId.current = undefined;
    setSent('');
  };

  async function send(startSupport: NonNullable<HumanChatApi['startSupport']>) {
    if (hasTopics) setSent(wanted);
    requestId.current ??= requestKey('sup-');
    try {
      const opened = await recoverChatOpen(`support:${wanted}`, requestId.current, (id) => startSupport(wanted, id));
      settle();
      setSubject('');
      return opened;
    } catch (error) {
      if (isDefiniteRefusal(error)) settle();
      throw error;
    }
  }

  return { subject, setSubject, sent, isComplete: wanted !== '', send };
}

export type SupportRequest = ReturnType<typeof useSupportRequest>;

import { useState } from 'react';
import { harmless } from '../../../writes/answers/doubt';
import { isDefiniteRefusal } from '../../../writes/answers/isDefiniteRefusal';
import { requestKey } from '../../../writes/requestKey';
import type { HumanChatApi } from '../../humanChatApi';
import { recoverChatOpen } from '../../recoverChatOpen';

interface OpenRequest {
  id: string;
  /** Empty if the user writes the subject, which can then still be changed. */
  topic: string;
}

/** Requests that the server may have. They outlive the inbox, since a new one would open a second case. */
const openTopics = new WeakMap<HumanChatApi, OpenRequest>();

/** What the user needs help with, and the request for it, which keeps its id until its outcome is known. */
export function useSupportRequest(api: HumanChatApi, hasTopics: boolean) {
  const [subject, setSubject] = useState('');
  const [open, setOpen] = useState(() => openTopics.get(api));
  const sent = open?.topic ?? '';
  const wanted = sent || subject.trim();

  const settle = () => {
    openTopics.delete(api);
    setOpen(undefined);
  };

  async function send(startSupport: NonNullable<HumanChatApi['startSupport']>) {
    const request = open ?? { id: requestKey('sup-'), topic: hasTopics ? wanted : '' };
    if (hasTopics) openTopics.set(api, request);
    setOpen(request);
    try {
      const opened = await recoverChatOpen(`support:${wanted}`, request.id, (id) => harmless(startSupport(wanted, id)));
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

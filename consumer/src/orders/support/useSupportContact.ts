import { useOneAction } from '@marevo/ui/writes';
import { useState } from 'react';
import { ApiError } from '../../api/ApiError';
import { askSupport, contactSupport, openSupportCase } from '../../api/calls/support';
import { serverMessage } from '../../api/serverMessage';
import { SUPPORT_COPY } from '../../texts/supportTexts';
import { useOpenCase } from './useOpenCase';

export interface SupportTurn {
  from: 'you' | 'support';
  text: string;
}

/** The support has the matter now. */
interface Sent {
  notice: string;
  caseId?: string | null;
}

export type SupportContactState = ReturnType<typeof useSupportContact>;

const NOT_REACHED = 'Could not reach support. Try again.';

const isUnavailable = (error: unknown) => error instanceof ApiError && error.status === 503;

/** What was written to the support from one place of the app, and what came of it. */
export function useSupportContact(orderId?: string) {
  const { busy, run } = useOneAction();
  const sendCase = useOpenCase();
  const [text, setText] = useState('');
  const [turns, setTurns] = useState<SupportTurn[]>([]);
  /** Without the assistant, a message asks a person to get in touch. */
  const [isAssistantAway, setAssistantAway] = useState(false);
  const [problem, setProblem] = useState<string>();
  const [sent, setSent] = useState<Sent>();
  const message = text.trim();

  const ask = async () => {
    setText('');
    setTurns([...turns, { from: 'you', text: message }]);
    try {
      const { reply, outcome } = await askSupport({ text: message, orderId });
      if (reply) setTurns((now) => [...now, { from: 'support', text: reply }]);
      if (outcome === 'HUMAN' || outcome === 'ESCALATED') {
        setSent({ notice: (outcome === 'HUMAN' && reply) || SUPPORT_COPY.sent });
      }
    } catch (error) {
      setTurns(turns);
      // What was typed while the question was on its way stays behind it.
      setText((typed) => (typed ? `${message}\n${typed}` : message));
      if (isUnavailable(error)) setAssistantAway(true);
      else setProblem(serverMessage(error, NOT_REACHED));
    }
  };

  const contact = async () => {
    try {
      await sendCase(message, async () => {
        await contactSupport({ ...(orderId && { orderId }), reason: message });
        return null;
      });
    } catch (error) {
      setProblem(serverMessage(error, NOT_REACHED));
      return;
    }
    setSent({ notice: SUPPORT_COPY.sent });
  };

  const openCase = async (words: string, otherwise: string) => {
    try {
      const answer = await sendCase(words, () => openSupportCase({ text: words, orderId }));
      setSent({ notice: SUPPORT_COPY.sent, caseId: answer?.case_id });
    } catch (error) {
      setProblem(serverMessage(error, otherwise));
    }
  };

  const start = (action: () => Promise<void>) =>
    void run('send', () => {
      setProblem(undefined);
      return action();
    });

  return {
    text,
    setText,
    turns,
    problem,
    sent,
    busy,
    send: () => message && start(isAssistantAway ? contact : ask),
    /** Leaves the assistant out. */
    openCase: (words = message || SUPPORT_COPY.personDefault, otherwise = NOT_REACHED) =>
      start(() => openCase(words, otherwise)),
  };
}

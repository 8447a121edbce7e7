import { serverNow } from '@marevo/ui';
import { ApiError } from '@marevo/ui/client';
import {
  askSupport,
  contactSupport,
  listSupportCases,
  openSupportCase,
  type SupportCaseRecord,
} from '../../api/calls/support';
import { isAssistedCommerce } from '../../api/clientSession';
import { serverMessage } from '../../api/serverMessage';
import { useCustomerWrites } from '../../shared/useCustomerWrites';
import { SUPPORT_COPY } from '../../texts/supportTexts';
import type { SupportTurn } from './SupportTalk';
import { type SupportPlace, useSupportForm } from './useSupportForm';

export type SupportContactState = ReturnType<typeof useSupportContact>;

const NOT_REACHED = 'Could not reach support. Try again.';
/** For agents, who have no page with the customer's cases. Their next tap looks for this case before it sends. */
const MAY_HAVE_ARRIVED = "It may have gone through. Tap again: it is sent again only if Marevo doesn't have it.";
const [ASK, CASE] = ['ask', 'case'];

/** The server tells its time in whole seconds. */
const CLOCK_SLACK_MS = 5000;

const isUnavailable = (error: unknown) => error instanceof ApiError && error.status === 503;

/** What was written to the support from one place of the app, and what came of it. */
export function useSupportContact(place: SupportPlace) {
  const { orderId } = place;
  const { record, form, talk, view, isOpen } = useSupportForm(place);
  const { turns, asked, isAssistantAway, sent } = view;
  const { write, running, busy, failureOf, isLastUnclear, forgetOutcome } = useCustomerWrites({
    record,
    query: { refetch: async () => ({ data: await listSupportCases() }) },
    alsoChanges: [['support-cases']],
  });

  // A question that was not answered goes back into the field, before what was typed since.
  const isAsking = running === ASK;
  const text = isAsking ? form.values.text : [asked, form.values.text].filter(Boolean).join('\n');
  const message = text.trim();
  const about = orderId && { orderId };
  /** The text for a person, who has not read what the assistant was asked. */
  const wishForPerson = () =>
    [...turns.filter(({ from }) => from === 'you').map((turn) => turn.text), SUPPORT_COPY.personDefault].join('\n');
  const failure = failureOf();
  const problem = failure && isLastUnclear && isAssistedCommerce() ? MAY_HAVE_ARRIVED : failure;
  const setText = (typed: string) => {
    form.change({ text: typed });
    if (!isAsking) talk.note({ asked: '' });
  };

  const ask = () => {
    talk.note({ asked: message });
    form.clear();
    form.open();
    const question: SupportTurn = { from: 'you', text: message };
    void write({
      name: ASK,
      sends: message,
      send: async () => {
        try {
          return await askSupport({ text: message, ...about });
        } catch (error) {
          if (isUnavailable(error)) return 'away';
          throw error;
        }
      },
      // A question that a person looks after must not open a second case.
      isDone: caseOf(message),
      onDone: (answer) => {
        if (answer === 'away') {
          talk.note({ isAssistantAway: true });
          return;
        }
        const { turns: before, asked: last } = talk.getView();
        const reply = answer?.reply;
        const isWithPerson = !answer || answer.outcome === 'HUMAN' || answer.outcome === 'ESCALATED';
        talk.note({
          asked: last === message ? '' : last,
          turns: [...before, question, ...(reply ? [{ from: 'support' as const, text: reply }] : [])],
          sent: isWithPerson ? { notice: (answer?.outcome === 'HUMAN' && reply) || SUPPORT_COPY.sent } : undefined,
        });
      },
      messageOf: (error) => serverMessage(error, NOT_REACHED),
    });
  };

  /** Gives the matter to a person. */
  const handOver = (words: string, send: () => Promise<string | null | undefined>, otherwise = NOT_REACHED) => {
    const isOpened = caseOf(words);
    // From here on, the question without an answer is part of the form.
    if (asked) setText(text);
    void write({
      name: CASE,
      sends: words,
      form,
      send,
      isDone: (cases) => isOpened(cases) || 'unknown',
      isDecided: isAssistedCommerce(),
      onDone: (caseId) => talk.note({ sent: { notice: SUPPORT_COPY.sent, caseId } }),
      messageOf: (error) => serverMessage(error, otherwise),
    });
  };
  const contact = async () => {
    await contactSupport({ ...about, reason: message });
    return undefined;
  };

  return {
    isOpen,
    open: form.open,
    close: () => {
      form.clear();
      forgetOutcome();
      talk.note({ asked: '', sent: undefined });
    },
    text,
    setText,
    reason: form.values.reason,
    setReason: (reason: string) => form.change({ reason }),
    turns: isAsking && asked ? [...turns, { from: 'you' as const, text: asked }] : turns,
    problem,
    // If something was typed meanwhile, it stays in the form, and a problem tells the user so.
    sent: busy || problem ? undefined : sent,
    busy,
    send: () => {
      if (message === '') return;
      if (isAssistantAway) handOver(message, contact);
      else ask();
    },
    /** Opens a case without asking the assistant. */
    openCase: (words = message || wishForPerson(), otherwise?: string) =>
      handOver(words, async () => (await openSupportCase({ text: words, ...about }))?.case_id, otherwise),
  };
}

/** Returns a function that tells whether a case has been opened with these words since now. */
function caseOf(text: string) {
  const since = serverNow() - CLOCK_SLACK_MS;
  return (cases: readonly SupportCaseRecord[] | null): boolean =>
    (cases ?? []).some(({ messages }) =>
      messages?.some(
        ({ from, body, created_at }) => from === 'you' && body === text && Date.parse(created_at) >= since,
      ),
    );
}

/*
 * Builds the handlers behind the conversation's controls. Text, actions, retries and refinements
 * become turns that all pass through `say`, which sends them, shows the answer and marks related
 * queries as stale. Photo results, saving a product without a mission and cancelling an order line
 * bypass `say` and report through `talk.tell`. The handlers see the thread as it was when they
 * were built, so they must be built again when it changes.
 */
import { APP_LOCK_REPLY, errorMessage, isAppLockRequest, isOnline } from '@marevo/ui';
import { arrivedAnyway, shortRequestKey } from '@marevo/ui/writes';
import type { QueryClient } from '@tanstack/react-query';
import { Keyboard } from 'react-native';
import { getSavedItemsLive, saveItem } from '../../api/calls/savedItems';
import { serverMessage } from '../../api/serverMessage';
import { additionProblem } from '../../cart/changes/addOffer';
import { cartWork } from '../../cart/changes/CartWork';
import type { useNoteAddition } from '../../cart/changes/missingGoods';
import type { ShopAssistantAction } from '../../records/assistant/ShopAssistantMessage';
import { sendTurn } from '../talk/sendTurn';
import type { FollowUp, Talk } from '../talk/Talk';
import type { Turn } from '../talk/Turn';
import type { LineCancellations } from './LineCancellations';
import { presentationToRefine } from './threadFacts';
import { showAnswer, threadPages } from './threadQuery';
import type { Thread } from './useThread';

interface Shop {
  thread: Pick<Thread, 'opened' | 'conversationId' | 'heldId' | 'newestFirst'>;
  talk: Talk;
  /** What the customer shops for at the moment. */
  missionId?: string;
  cancellations: LineCancellations;
  queries: QueryClient;
  noteAddition: ReturnType<typeof useNoteAddition>;
}

const ASKED_FOR = 'what you chose with Marevo AI';

/** The products on their way to the saved items: a second tap does nothing. */
const productsBeingSaved = new Set<string>();

/** What the customer can say and do in a conversation with the shopping assistant. */
export function shopActions({ thread, talk, missionId, cancellations, queries, noteAddition }: Shop) {
  const { opened, conversationId, heldId, newestFirst } = thread;
  const refresh = (...keys: string[]) => {
    for (const key of keys) void queries.invalidateQueries({ queryKey: [key] });
  };
  // `after` has three states: undefined when no conversation was held, an empty string when the
  // held one had no messages, and otherwise the id of the newest message. `said` is spread last,
  // so it can override any of these.
  const newTurn = (said: Partial<Turn>): Turn => ({
    id: shortRequestKey(),
    after: heldId === undefined ? undefined : (newestFirst[0]?.message_id ?? ''),
    ...said,
  });

  const say = (turn: Turn) =>
    void talk.say(turn, async () => {
      const isAddition = turn.action?.type === 'add_item';
      const readNow = async () => (await threadPages(conversationId)()).messages;
      try {
        // Any words may make the assistant fill the cart, so they count as a change of it. Offline, they wait on the
        // phone.
        const send = () => sendTurn(turn, { conversationId, readNow });
        // `isIn` answers true only for an "add_item" action, since nobody can tell beforehand
        // whether plain words will change the cart.
        const answer = await (isOnline()
          ? cartWork(queries).add(send, { action: isAddition ? 'add' : 'ask', isIn: () => isAddition })
          : send());
        if (isAddition) noteAddition(ASKED_FOR);
        // A turn may end without an answer. An addition is noted before this point, so it counts
        // even then.
        if (!answer) return;
        talk.noteAnswer(turn, answer);
        // The answer goes into the cached conversation before the refresh, so it is on screen
        // while the new read runs and stays if that read fails.
        showAnswer(queries, { opened, heldId }, answer);
        refresh('assistant-thread', 'missions', 'chats');
      } catch (error) {
        // The error is noted for the cart and then thrown again, so that `talk.say` learns of the
        // failure too.
        if (isAddition) noteAddition(ASKED_FOR, additionProblem(error, 'Marevo AI could not add it.'));
        throw error;
      }
    });

  const sendAction = (action: ShopAssistantAction, mission?: string) => say(newTurn({ action, missionId: mission }));

  const sendText = (words: string, { isTyped = false } = {}) => {
    const text = words.trim();
    // Blank words and words sent during another turn are dropped here, before the draft is
    // cleared, so the customer doesn't lose what they typed.
    if (text === '' || talk.isSending()) return;
    const turn = talk.turnFor(text, () => newTurn({ text, missionId }));
    if (isTyped) talk.setDraft('');
    // A request for the app lock is answered on the phone: this branch returns before `say`, and
    // nothing is sent.
    if (isAppLockRequest(text, talk.getView().asksForLock)) {
      // The lock settings come in the keyboard's place.
      Keyboard.dismiss();
      return talk.tell({ notice: APP_LOCK_REPLY, asksForLock: true });
    }
    talk.tell({ followUps: [], asksForLock: false });
    say(isTyped ? { ...turn, taken: true } : turn);
  };

  return {
    sendText,
    sendAction,
    retry: () => {
      const { failed } = talk.getView();
      // The failed turn goes out again as it was, with its first id, instead of being made anew.
      if (failed) say(failed.turn);
    },

    refine: (action: ShopAssistantAction) => {
      // Undefined when the newest message holds no search that can be narrowed. The action then
      // goes without a marketplace.
      const presentation = presentationToRefine(newestFirst);
      sendAction(presentation ? { ...action, presentation } : action, missionId);
    },

    showPhotoResults: (followUps: readonly FollowUp[], query: string) => {
      talk.tell({ followUps, query });
      refresh('assistant-thread');
    },

    /** Called if a photo search got no answer. Returns whether the conversation shows one since. */
    hasPhotoAnswer: async () => {
      // A page is oldest first, so its newest message is the last one, while `newestFirst` has it
      // at the start.
      const newest = (await threadPages(conversationId)()).messages.at(-1)?.message_id;
      refresh('assistant-thread');
      // Without a connection, the read has returned an older copy, which proves nothing.
      return isOnline() && newest !== undefined && newest !== newestFirst[0]?.message_id;
    },

    saveProduct: async (productId: string, merchantProductId: string) => {
      // With a mission, the product is saved as a turn of the conversation and the saved items
      // below aren't touched.
      if (missionId) {
        const action = { type: 'save_candidate', merchant_product_id: merchantProductId, mission_id: missionId };
        return sendAction(action, missionId);
      }
      if (productsBeingSaved.has(productId)) return;
      productsBeingSaved.add(productId);
      talk.tell({ notice: undefined, problem: undefined });
      const isSaved = async () =>
        (await getSavedItemsLive()).saved_items.some(({ product_id }) => product_id === productId);
      try {
        // An error may hide a save that did reach the server, so the list is read live to find out
        // before the failure is reported.
        await saveItem({ productId, quantity: 1 }).catch((error) => arrivedAnyway(error, isSaved));
      } catch (error) {
        return talk.tell({ problem: serverMessage(error, 'Could not save that.') });
      } finally {
        // Runs after a failure as well, despite the return above, so the product can be tapped
        // again.
        productsBeingSaved.delete(productId);
      }
      refresh('saved-items');
      talk.tell({ notice: 'Saved. You can find it in "More", under "Saved items & missions".' });
    },

    requestCancel: async (key: string, orderLineId: string, amount: string) => {
      talk.tell({ notice: undefined, problem: undefined });
      try {
        // False means this proposal was confirmed before, so no second notice appears. After a
        // failure `confirm` has already released the key.
        if (!(await cancellations.confirm({ key, orderLineId, amount }, queries))) return;
      } catch (error) {
        return talk.tell({ problem: errorMessage(error, 'Could not request the cancellation.') });
      }
      talk.tell({ notice: 'Cancellation requested. You will see the refund status here.' });
      refresh('assistant-thread');
    },
  };
}

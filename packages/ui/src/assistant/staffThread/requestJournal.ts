import { openChatJournal } from '../../offline/journal/openChatJournal';
import type { PendingAssistantRequest } from './pendingAssistantRequest';

/** Keeps the one open question of a conversation on the device, if the device can seal it. */
export interface RequestJournal {
  /** Whether the user is still signed in to the account for which the journal was opened. */
  valid(): boolean;
  keeps(): boolean;
  load(): Promise<PendingAssistantRequest | undefined>;
  /** Fails when another question is open already. */
  save(request: PendingAssistantRequest): Promise<void>;
  /** Never fails: a question that stays behind is found in the conversation at the next try. */
  remove(request: PendingAssistantRequest): Promise<void>;
}

/** `scope` names the account and workspace; without it nothing is kept. */
export function openRequestJournal(scope?: string, conversationId = 'general'): RequestJournal {
  if (!scope) return NO_JOURNAL;
  const journal = openChatJournal(`ai-request:${scope}:${conversationId}`);
  return {
    valid: journal.valid,
    keeps: journal.secure,

    async load() {
      const saved = journal.secure() ? (await journal.load()).messages[0] : undefined;
      if (!saved) return undefined;
      const { text, conversationId: id, newConversation, after } = JSON.parse(saved.body);
      const photo = saved.photos[0];
      const mediaType = /^data:(image\/(?:jpeg|png));base64,/.exec(saved.previews[0] ?? '')?.[1];
      return {
        text,
        image: photo && mediaType ? { base64: photo.dataBase64, mediaType } : undefined,
        clientRequestId: saved.cid,
        conversationId: id ?? undefined,
        newConversation,
        after,
      };
    },

    async save({ clientRequestId: cid, image, text, conversationId: id, newConversation, after }) {
      if (!journal.secure()) return;
      const { messages } = await journal.load();
      if (messages.some((message) => message.cid !== cid)) throw new Error('Another question is still open.');
      await journal.enqueue({
        cid,
        body: JSON.stringify({ text, conversationId: id, newConversation, after }),
        createdAt: new Date().toISOString(),
        failed: false,
        photos: image ? [{ dataBase64: image.base64 }] : [],
        previews: image ? [`data:${image.mediaType};base64,${image.base64}`] : [],
      });
    },

    remove: async ({ clientRequestId }) => {
      if (journal.secure()) await journal.remove(clientRequestId).catch(() => undefined);
    },
  };
}

const NO_JOURNAL: RequestJournal = {
  valid: () => true,
  keeps: () => false,
  load: async () => undefined,
  save: async () => undefined,
  remove: async () => undefined,
};

import { SessionChangedError } from '../network/networkErrors';
import { captureChatStorage } from '../offline/journal/captureChatStorage';
import { inJournalTurn } from '../offline/journal/journalStore';
import { isDefiniteRefusal } from '../writes/answers/isDefiniteRefusal';

/**
 * Opens a chat with a request id that outlives a failure and even a crash, so that a second attempt does not open a
 * second chat. After a refusal, the id is forgotten. If the phone has no room or no key for it, the id lives as long as
 * its caller holds it.
 */
export function recoverChatOpen<Result>(
  openKey: string,
  freshRequestId: string,
  open: (requestId: string) => Promise<Result>,
): Promise<Result> {
  const { storage, key, valid, secure } = captureChatStorage(`open:${openKey}`);
  const require = (test: () => boolean) => {
    if (!test()) throw new SessionChangedError('Session changed. Open Chat again.');
  };

  return inJournalTurn(key, async () => {
    require(valid);
    const isKept = secure();
    let requestId = freshRequestId;
    if (isKept) {
      requestId = (await storage.getItem(key).catch(() => null)) ?? freshRequestId;
      require(secure);
      await storage.setItem(key, requestId).catch(() => undefined);
      require(valid);
    }
    const forget = async () => {
      if (isKept && valid()) await storage.removeItem(key).catch(() => undefined);
    };
    const result = await open(requestId).catch(async (error: unknown) => {
      if (isDefiniteRefusal(error)) await forget();
      throw error;
    });
    require(valid);
    await forget();
    return result;
  });
}

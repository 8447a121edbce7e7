import { type PickedImage, takeLostImage } from '../../../media/pickImage';
import { SessionChangedError } from '../../../network/networkErrors';
import { isOnline } from '../../../network/networkMonitor';
import { serverNow } from '../../../network/serverClock';
import { captureChatStorage } from '../../../offline/journal/captureChatStorage';
import { type ChatJournalHandle, openChatJournal } from '../../../offline/journal/openChatJournal';
import { registerOpenJournal } from '../../../offline/journal/openJournals';
import { ViewStore } from '../../../writes/ViewStore';
import type { HumanChatApi } from '../../humanChatApi';
import type { HumanChatMessage } from '../../humanChatThread';
import { MAX_CHAT_PHOTOS, photoProblem } from '../../photos/photoDraftRules';
import { messagingPolicyError } from '../../policy/messagingRefusal';
import { failedDelivery } from './failedDelivery';
import {
  arrivedAmong,
  type Delivery,
  isAtRest,
  type OutgoingMessage,
  outgoingMessage,
  withSaved,
} from './outgoingMessage';
import { fromSaved, savedDelivery, toSaved } from './savedForm';
import { NOTHING_UNSENT, type UnsentView } from './unsentView';

/**
 * What one user has written in one thread and the server has not confirmed. It outlives the screen, and where the
 * storage is sealed it outlives the app. Messages go out one at a time and in their order, each under one id.
 */
export class UnsentChat extends ViewStore<UnsentView> {
  private journal: ChatJournalHandle;
  private isOpen = false;
  private readThread: () => Promise<void> = async () => undefined;
  /** How often the thread has been read. */
  private answers = 0;
  private lastTurn = Promise.resolve();
  private turnsLeft = 0;
  private replaying = false;
  private draftWriting?: Promise<void>;

  constructor(
    private readonly api: HumanChatApi,
    private readonly threadId: string,
  ) {
    super(NOTHING_UNSENT);
    this.journal = openChatJournal(threadId);
  }

  /** False once another account is signed in, or the storage was set up anew. */
  isCurrent = () => this.journal.valid();

  /** Keeps what is in memory, and takes the storage as it is set up by now. */
  renewJournal(): void {
    this.journal = openChatJournal(this.threadId);
  }

  /**
   * Call it when the thread appears on screen, and the returned function when it goes. `readThread` reads it again, with
   * each answer going to `noteAnswer`.
   */
  open(readThread: () => Promise<void>): () => void {
    this.isOpen = true;
    this.readThread = readThread;
    const close = registerOpenJournal(this.threadId);
    void this.load();
    return () => {
      this.isOpen = false;
      close();
    };
  }

  /** Reads what the device has kept. */
  load = async (): Promise<void> => {
    const isKept = this.journal.secure();
    this.show({ saved: 'opening', isKept, warning: undefined, note: undefined, policyRefusal: false });
    if (!isKept) return this.show({ saved: 'ready' });
    try {
      await this.draftWriting;
      const saved = await this.journal.load();
      const canKeep = await this.journal.canSeal();
      const messages = saved.messages.map(fromSaved);
      const { text, photos, composing, draftProblem } = this.view;
      const unsaved = composing.state === 'unsaved' ? composing.message.cid : undefined;
      const isInComposer =
        !messages.some(({ cid }) => cid === unsaved) && Boolean(text || photos.length || draftProblem);
      this.show({
        saved: 'ready',
        isKept: canKeep,
        text: isInComposer ? text : saved.draft,
        photos: isInComposer ? photos : saved.draftPhotos,
        messages: withSaved(this.view.messages, messages),
        ...(unsaved && { composing: { state: 'free' } }),
      });
      if (this.view.text !== saved.draft || draftProblem) this.keepDraft();
    } catch {
      if (await this.journal.canSeal()) return this.show({ saved: 'failed', warning: NOT_OPENED });
      // Without its key, the phone can't open what it has kept. That stays on the phone, and the chat goes on without
      // it.
      this.show({ saved: 'ready', isKept: false });
    }
    await this.addLostPhoto();
  };

  /** Finds what an earlier run has left here, for the list of chats. An open chat reads more than that by itself. */
  findLeftMessages = async (): Promise<void> => {
    const isNew = () => !this.isOpen && this.view.saved === 'opening';
    if (!isNew()) return;
    this.renewJournal();
    if (!this.journal.secure()) return;
    const saved = await this.journal.load().catch(() => undefined);
    if (saved && isNew()) this.show({ messages: withSaved(this.view.messages, saved.messages.map(fromSaved)) });
  };

  type = (text: string): void => {
    this.show({ text });
    this.keepDraft();
  };

  /** Fails when the device can't keep the photos; they are then as before. */
  setPhotos = async (photos: PickedImage[]): Promise<void> => {
    if (!this.isCurrent()) throw new SessionChangedError('Session changed. Reopen this chat.');
    if (this.keeps()) await this.journal.saveDraftPhotos(photos);
    this.show({ photos });
  };

  /** Names this chat to `takeLostImage`. Undefined if the device keeps no draft. */
  photoOwner = (): string | undefined => {
    const { key, secure } = captureChatStorage(this.threadId);
    return secure() ? key : undefined;
  };

  /** Sends what is in the composer. */
  send = async ({ photosAllowed }: { photosAllowed: boolean }): Promise<void> => {
    const { saved, text, photos, composing } = this.view;
    const mayStart = composing.state === 'free' || composing.state === 'unsaved';
    if (saved !== 'ready' || !mayStart || !this.isCurrent() || !(text.trim() || photos.length)) return;
    if (photos.length > 0 && !photosAllowed) return this.show({ note: NO_PHOTOS });
    // The composer tells the user that the message stays there until there is a connection.
    if (!this.keeps() && !isOnline()) return;

    const message = composing.state === 'unsaved' ? composing.message : outgoingMessage(text, photos);
    const isKept = this.keeps();
    if (isKept && !(await this.save(message))) return;
    const messages = [...this.view.messages, { ...message, isKept }];
    const composer = { text: '', photos: [], draftProblem: false, note: undefined, policyRefusal: false };
    this.show({ ...composer, messages, composing: { state: 'sending' } });
    await this.deliver();
    this.show({ composing: { state: 'free' } });
  };

  retry = async (cid: string): Promise<void> => {
    if (this.find(cid)?.delivery.state !== 'failed' || !isOnline()) return;
    this.change(cid, { state: 'queued' });
    await this.deliver();
  };

  /**
   * A message whose answer was lost may have arrived, and would then stand there twice. Sending it once more under its
   * id settles that.
   */
  repeatLost = (isLive: () => boolean): Promise<void> => this.repeat(() => this.isOpen && isLive());

  /** Does the same in a chat that the user has left. What was never sent waits until the chat is open again. */
  repeatLeft = async (): Promise<void> => {
    const isRepeated = ({ delivery }: OutgoingMessage) => delivery.state === 'queued' && delivery.repeated;
    if (this.isOpen) return;
    this.renewJournal();
    await this.repeat(() => this.view.messages.some(isRepeated));
  };

  /**
   * Sends what had to wait for a connection. The thread is read first: it may have been closed meanwhile. `isLive` tells
   * whether the user is still there.
   */
  replay = async (readIsOpen: () => Promise<boolean>, isLive: () => boolean): Promise<void> => {
    if (this.replaying || this.turnsLeft > 0 || !this.isCurrent()) return;
    this.replaying = true;
    try {
      if (!(await readIsOpen())) return;
      this.show({ note: undefined });
      await this.deliver(() => this.isOpen && isLive());
    } catch {
      this.show({ note: NOT_RECONNECTED });
    } finally {
      this.replaying = false;
    }
  };

  remove = async (cid: string): Promise<void> => {
    await this.takeBack(cid, { problem: 'Could not remove this saved message. Try again.' });
  };

  /** Puts the text of a refused message back into the composer. */
  edit = async (cid: string): Promise<void> => {
    const { text, photos, composing } = this.view;
    const body = this.find(cid)?.body;
    if (!body || text || photos.length > 0 || composing.state !== 'free') return;
    this.show({ composing: { state: 'saving' } });
    const problem = 'Could not restore the saved message. Try again.';
    const isBack = await this.takeBack(cid, { problem, draft: body });
    this.show({ composing: { state: 'free' }, ...(isBack && { text: body }) });
  };

  /** Whether something would be lost with the thread, as far as is known. */
  hasUnsentMessages(): boolean {
    const { saved, messages, composing } = this.view;
    return (
      saved !== 'ready' || composing.state !== 'free' || messages.some(({ delivery }) => delivery.state !== 'sent')
    );
  }

  /** Whether something that the user has sent did not go out. */
  isWaiting(): boolean {
    const { messages, composing } = this.view;
    return (
      composing.state === 'unsaved' ||
      messages.some(({ delivery: { state } }) => state !== 'sent' && state !== 'removing')
    );
  }

  /** Whether a message goes out only once the user opens the chat. One that was refused for good does not count. */
  waitsForUser(): boolean {
    const mayGoOut = (message: OutgoingMessage) => isAtRest(message) && message.delivery.state !== 'refused';
    return this.turnsLeft === 0 && this.view.messages.some(mayGoOut);
  }

  /** The messages that the server has. The next answer of the thread shows them. */
  sentIds = () => this.view.messages.filter(({ delivery }) => delivery.state === 'sent').map(({ cid }) => cid);

  /**
   * Call it with the new messages when the thread was read. Returns the ids of those kept here that are among them,
   * whatever became of their calls.
   */
  noteAnswer(news: readonly HumanChatMessage[]): string[] {
    this.answers++;
    const arrived = arrivedAmong(this.view.messages, news);
    for (const { cid, delivery } of arrived) if (delivery.state !== 'sent') void this.noteSent(cid);
    return arrived.map(({ cid }) => cid);
  }

  /** Forgets these messages, since the thread shows them now. */
  settle(cids: readonly string[]): void {
    if (!this.view.messages.some(({ cid }) => cids.includes(cid))) return;
    this.show({ messages: this.view.messages.filter(({ cid }) => !cids.includes(cid)) });
  }

  private async repeat(isLive: () => boolean): Promise<void> {
    const lost = this.view.messages.filter(({ delivery }) => delivery.state === 'failed' && delivery.lost);
    if (lost.length === 0 || !this.isCurrent() || !isOnline()) return;
    for (const { cid } of lost) this.change(cid, { state: 'queued', repeated: true });
    await this.deliver(isLive);
  }

  private keeps = () => this.view.isKept && this.journal.secure();

  private async save(message: OutgoingMessage): Promise<boolean> {
    this.show({ composing: { state: 'saving' } });
    try {
      await this.draftWriting;
      await this.journal.enqueue(toSaved(message));
      return true;
    } catch {
      this.show({ composing: { state: 'unsaved', message }, note: NOT_SAVED });
      return false;
    }
  }

  /**
   * Sends what is queued, after whatever is being sent already. After a tap, it goes out even if the user leaves the
   * chat.
   */
  private deliver(isLive = () => true): Promise<void> {
    this.turnsLeft++;
    this.lastTurn = this.lastTurn.then(async () => {
      while (this.isCurrent() && isOnline() && isLive()) {
        const next = this.view.messages.find(({ delivery }) => delivery.state === 'queued');
        if (!next) break;
        await this.push(next);
      }
      this.turnsLeft--;
      // Has `waitsForUser` asked again, which depends on `turnsLeft`.
      this.show({});
    });
    return this.lastTurn;
  }

  private async push({ cid, body, photos, delivery }: OutgoingMessage): Promise<void> {
    this.change(cid, { state: 'sending' });
    const sent = photos.map(({ base64 }) => ({ dataBase64: base64 }));
    try {
      await this.api.send(this.threadId, body, cid, sent.length > 0 ? sent : undefined);
    } catch (error) {
      const isRepeated = delivery.state === 'queued' && delivery.repeated;
      const failure = failedDelivery(error, isRepeated);
      // The user is not told "Not sent" before the thread has been read: the message may be there.
      const isAnswered = failure.state === 'failed' && failure.lost && (await this.isThreadRead());
      if (this.find(cid)?.delivery.state !== 'sending') return;
      if (isAnswered) this.change(cid, { state: 'queued', repeated: true });
      else await this.fail(cid, failure, error);
      return;
    }
    const isForgotten = this.noteSent(cid);
    void this.readThread();
    await isForgotten;
  }

  private async isThreadRead(): Promise<boolean> {
    const { answers } = this;
    if (this.isCurrent()) await this.readThread();
    return this.answers > answers;
  }

  private async noteSent(cid: string): Promise<void> {
    this.change(cid, { state: 'sent' });
    await this.keep(() => this.journal.remove(cid), SENT_NOT_FORGOTTEN);
  }

  private async fail(cid: string, delivery: Delivery, error: unknown): Promise<void> {
    // From now on, a refused message keeps its place: below all that came while it waited, so that the user sees the
    // refusal.
    const place = delivery.state === 'refused' && { createdAt: new Date(serverNow()).toISOString() };
    this.change(cid, delivery, place);
    if (messagingPolicyError(error)) this.show({ policyRefusal: true });
    await this.keep(() => this.journal.fail(cid, { ...savedDelivery(delivery), ...place }), FAILURE_NOT_KEPT);
  }

  /** Returns whether the message is gone. */
  private async takeBack(cid: string, { problem, draft }: { problem: string; draft?: string }): Promise<boolean> {
    const message = this.find(cid);
    if (!message || !isAtRest(message)) return false;
    // From here on it can't be sent any more.
    this.change(cid, { state: 'removing' });
    const isForgotten = await this.keep(() => this.journal.remove(cid, draft), problem);
    if (isForgotten) this.settle([cid]);
    else this.change(cid, message.delivery);
    return isForgotten;
  }

  /** Changes what the device keeps, if it keeps anything. */
  private async keep(change: () => Promise<void>, problem: string): Promise<boolean> {
    try {
      if (this.keeps()) await change();
      return true;
    } catch {
      this.show({ warning: problem });
      return false;
    }
  }

  private keepDraft(): void {
    if (this.keeps()) this.draftWriting ??= this.writeDraft();
  }

  /** One writing at a time; what was typed meanwhile follows in one go. */
  private async writeDraft(): Promise<void> {
    let written: string | undefined;
    let draftProblem = false;
    try {
      while (written !== this.view.text) {
        written = this.view.text;
        await this.journal.draft(written);
      }
    } catch {
      draftProblem = true;
    }
    if (draftProblem !== this.view.draftProblem) this.show({ draftProblem });
    this.draftWriting = undefined;
  }

  /** Takes in the photo that was being taken when Android ended the app behind the camera. */
  private async addLostPhoto(): Promise<void> {
    const owner = this.photoOwner();
    const photo = owner && (await takeLostImage(owner, { chatPhoto: true }));
    const { photos } = this.view;
    if (!photo || photos.length >= MAX_CHAT_PHOTOS || photoProblem(photos, photo)) return;
    await this.setPhotos([...photos, photo]).catch(() => undefined);
  }

  private find = (cid: string) => this.view.messages.find((message) => message.cid === cid);

  private change(cid: string, delivery: Delivery, place: false | { createdAt: string } = false): void {
    const changed = (message: OutgoingMessage) => ({ ...message, ...place, delivery });
    this.show({ messages: this.view.messages.map((message) => (message.cid === cid ? changed(message) : message)) });
  }
}

const NOT_OPENED = 'Saved messages could not be opened. Try again before sending.';
const NO_PHOTOS = 'Photos cannot be sent in this chat right now.';
const NOT_SAVED =
  'This phone could not save the message. Your text and photos are still here. Free some storage and try again.';
const NOT_RECONNECTED = 'Could not reconnect to this chat. Refresh the chat to try again.';
const SENT_NOT_FORGOTTEN = 'Message sent. Device cleanup failed; reopening will safely check the same message ID.';
const FAILURE_NOT_KEPT = 'Could not save the failed-message status. The original retry ID is retained.';

import { arrivedAnyway, perOwner, ViewStore } from '@marevo/ui/writes';
import { type ClientSession, currentSession } from '../../api/clientSession';
import { mayHaveArrived, type SupportAttempt } from './supportSending';

interface Way {
  /** The newest message of the conversation. */
  after: string | undefined;
  post: (text: string) => Promise<unknown>;
  isThere: (attempt: SupportAttempt) => Promise<boolean>;
  failureText: (failure: unknown) => string;
}

/**
 * The next message to the support in one conversation. It stays in the box until the support has it, and outlives its
 * screen: who leaves while it is on its way and comes back can't send it a second time.
 */
class SupportDraft extends ViewStore<{ draft: string; busy: boolean; error?: string }> {
  private unclear?: SupportAttempt;

  constructor() {
    super({ draft: '', busy: false });
  }

  protected override onHidden(): void {
    this.show({ error: undefined });
  }

  setDraft = (draft: string): void => this.show({ draft });

  /** Answers whether the support has it now. A second tap does nothing. */
  async send(way: Way): Promise<boolean> {
    const text = this.view.draft.trim();
    if (!text || this.view.busy) return false;
    this.show({ busy: true, error: undefined });
    try {
      await this.deliver(text, way);
    } catch (failure) {
      this.show({ busy: false, error: way.failureText(failure) });
      return false;
    }
    this.unclear = undefined;
    this.show({ busy: false, draft: '' });
    return true;
  }

  private async deliver(text: string, { after, post, isThere }: Way): Promise<void> {
    const earlier = this.unclear?.text === text ? this.unclear : undefined;
    // The server can't tell a repeated message from a new one, so look before a second try.
    if (earlier && (await isThere(earlier))) return;
    const attempt = earlier ?? { text, after };
    try {
      await post(text);
    } catch (failure) {
      this.unclear = mayHaveArrived(failure) ? attempt : undefined;
      await arrivedAnyway(failure, () => isThere(attempt), mayHaveArrived);
    }
  }
}

const drafts = perOwner((_: ClientSession, _name) => new SupportDraft());

export const supportDraftIn = (name: string) => drafts(currentSession(), name);

const CONVERSATION = 'support:';

export const draftKeyOf = (conversationId: string) => CONVERSATION + conversationId;

/** The conversation in which something half written stands. Another one would hide it. */
export const halfWrittenConversation = (): string | undefined =>
  [...drafts.allOf(currentSession())]
    .filter(([name, draft]) => name.startsWith(CONVERSATION) && draft.getView().draft.trim() !== '')
    .at(-1)?.[0]
    .slice(CONVERSATION.length);

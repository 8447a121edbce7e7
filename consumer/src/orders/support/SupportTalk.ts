import { perSignIn, ViewStore } from '@marevo/ui/writes';
import { accountKey } from '../../api/clientSession';

export interface SupportTurn {
  from: 'you' | 'support';
  text: string;
}

interface SupportTalkView {
  turns: readonly SupportTurn[];
  /** A question on its way, or one that got no answer. */
  asked: string;
  /** Without the assistant, a message asks a person to get in touch. */
  isAssistantAway: boolean;
  /** A person has the matter now. */
  sent?: { notice: string; caseId?: string | null };
  /** Something came of it while nobody looked. */
  hasNews: boolean;
}

const NOTHING: SupportTalkView = { turns: [], asked: '', isAssistantAway: false, sent: undefined, hasNews: false };

/**
 * What came of the messages to the support from one place of the app. Users who leave meanwhile find it there later.
 */
class SupportTalk extends ViewStore<SupportTalkView> {
  constructor() {
    super(NOTHING);
  }

  note = (news: Partial<Omit<SupportTalkView, 'hasNews'>>) => this.show({ ...news, hasNews: !this.isShown() });

  protected override onHidden(): void {
    const seen = this.view;
    // Waits a moment, because a screen that is only drawn anew goes on showing the talk.
    setTimeout(() => {
      if (this.isShown() || this.view !== seen) return;
      // Once a person has the matter, the talk is over here: the next question begins a new one.
      this.show({ ...NOTHING, asked: seen.asked, turns: seen.sent ? [] : seen.turns });
    });
  }
}

const talks = perSignIn(() => new SupportTalk());

export const supportTalk = (record: string) => talks(accountKey(record));

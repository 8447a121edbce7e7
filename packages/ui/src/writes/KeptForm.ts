import { isDefiniteRefusal } from './isDefiniteRefusal';
import { isOutcomeOpen } from './isOutcomeOpen';
import { perSignIn } from './perSignIn';
import { FIRST_TRY_ARRIVED } from './RecordWrite';
import { requestKey } from './requestKey';
import { ViewStore } from './ViewStore';

interface KeptFormView {
  /** What was typed so far. */
  fields?: Record<string, unknown>;
  busy: boolean;
  /** Why the last try has failed. */
  failure?: unknown;
  /** The last try may have been done: it is sent again unchanged, under its key. */
  isUnclear: boolean;
}

/** What somebody types, until the server has it. */
class KeptForm extends ViewStore<KeptFormView> {
  private held?: { body: string; key: string };
  /** It failed while nobody looked. */
  private isUnseen = false;

  constructor() {
    super({ busy: false, isUnclear: false });
  }

  change = (change: object) => this.show({ fields: { ...this.view.fields, ...change } });

  /** Its user has read why the last try failed, and closes the form. */
  forgetFailure = () => this.show({ failure: undefined });

  clear = () => {
    this.held = undefined;
    this.show({ fields: undefined, failure: undefined, isUnclear: false });
  };

  /** These words have arrived. What was typed since stays; then it answers what its user should know. */
  clearSent = (sent: object): string | undefined => {
    const typedSince = Object.entries(this.view.fields ?? {}).filter(
      ([name, value]) => value !== (sent as Record<string, unknown>)[name],
    );
    if (typedSince.length > 0) return FIRST_TRY_ARRIVED;
    this.clear();
  };

  /** For a tap: sends the body once at a time, and clears the form when it has arrived. Answers nothing after a failure. */
  send = async <Answer>(body: object, post: (key: string) => Promise<Answer>): Promise<Answer | undefined> => {
    if (this.view.busy) return undefined;
    this.show({ busy: true, failure: undefined });
    try {
      const answer = await post(this.keyFor(body));
      this.clear();
      return answer;
    } catch (failure) {
      // One that never left the phone says nothing of an earlier try.
      const isUnclear = isOutcomeOpen(failure) || (this.view.isUnclear && !isDefiniteRefusal(failure));
      this.isUnseen = !this.isShown();
      this.show({ failure, isUnclear });
      return undefined;
    } finally {
      this.show({ busy: false });
    }
  };

  protected override onShown(): void {
    this.isUnseen = false;
  }

  protected override onHidden(): void {
    // A form that is drawn anew still tells what became of it.
    setTimeout(() => {
      if (!this.isShown() && !this.isUnseen) this.forgetFailure();
    });
  }

  /** The same key as long as the same is sent: the server then knows a second try. */
  private keyFor(body: object): string {
    const text = JSON.stringify(body);
    if (this.held?.body !== text) this.held = { body: text, key: requestKey() };
    return this.held.key;
  }
}

/** The name tells whose words they are, and what they are for. */
export const keptForm = perSignIn(() => new KeptForm());

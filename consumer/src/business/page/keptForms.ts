import { isDefiniteRefusal, isOutcomeOpen, perOwner, requestKey, ViewStore } from '@marevo/ui/writes';
import { useSyncExternalStore } from 'react';
import { type ClientSession, currentSession } from '../../api/clientSession';
import { useOpenBusiness } from './OpenBusinessContext';

interface KeptFormView {
  /** What was typed so far. */
  fields?: object;
  busy: boolean;
  /** Why the last try has failed. */
  failure?: unknown;
  /** The last try may have been done: it is sent again unchanged, under its key. */
  isUnclear: boolean;
}

class KeptForm extends ViewStore<KeptFormView> {
  private held?: { body: string; key: string };

  constructor() {
    super({ busy: false, isUnclear: false });
  }

  change = (change: object) => this.show({ fields: { ...this.view.fields, ...change } });

  clear = () => {
    this.held = undefined;
    this.show({ fields: undefined, failure: undefined, isUnclear: false });
  };

  /** The same key as long as the same is sent: the server then knows a second try. */
  keyFor = (body: object): string => {
    const text = JSON.stringify(body);
    if (this.held?.body !== text) this.held = { body: text, key: requestKey() };
    return this.held.key;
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
      this.show({ failure, isUnclear });
      return undefined;
    } finally {
      this.show({ busy: false });
    }
  };
}

const formsOf = perOwner((_: ClientSession, _name) => new KeptForm());

/**
 * The fields of something new. They stay, with the key of their last try, until they are sent: also while the customer
 * looks at other pages or has no connection.
 */
export function useKeptForm<Fields extends object>(name: string, empty: Fields) {
  const { subscribe, getView, change, clear, send, keyFor } = formsOf(currentSession(), name);
  const { fields, ...view } = useSyncExternalStore(subscribe, getView);
  return {
    ...view,
    values: { ...empty, ...fields } as Fields,
    isTouched: fields !== undefined,
    change: change as (next: Partial<Fields>) => void,
    clear,
    send,
    /** For what another record's write sends. */
    keyFor,
  };
}

/** The same for something new of the business in front, such as a buying request. */
export const useBusinessForm = <Fields extends object>(name: string, empty: Fields) =>
  useKeptForm(JSON.stringify([useOpenBusiness().businessId, name]), empty);

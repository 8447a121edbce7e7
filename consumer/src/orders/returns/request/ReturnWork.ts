import { SessionChangedError, warnIfLeftDuring } from '@marevo/ui';
import type { SessionGuard } from '@marevo/ui/client';
import {
  arrivedAnyway,
  isDefiniteRefusal,
  isLeftBehind,
  isOutcomeUnclear,
  perRun,
  readAwaited,
  type SentForm,
  ViewStore,
} from '@marevo/ui/writes';
import { useState, useSyncExternalStore } from 'react';
import { getOrderReturns } from '../../../api/calls/returns';
import { captureSessionGuard, requireSession } from '../../../api/clientSession';
import type { ReturnableItem } from '../../../records/orders/returnRecords';
import { returnFailure } from '../returnFailure';

export interface ReturnNotice {
  text: string;
  /** The return whose photos and videos it is about, if the server has named it. */
  caseId?: string;
}

interface Request {
  /** A last look before the request: when it fails, nothing was sent. */
  check?: () => Promise<void>;
  /** Returns the id of the new return, if the server names it. */
  request: () => Promise<string | undefined>;
  /** Sends what belongs to the new return, such as photos. Returns what the customer should know of that. */
  complete?: (caseId: string | undefined) => Promise<ReturnNotice | undefined>;
  onRefused?: () => unknown;
}

interface Failure {
  text: string;
  /** The return may have been requested all the same: nobody may request it again before that is known. */
  isUnclear: boolean;
}

interface ReturnWorkView {
  running?: { itemId: string; step: 'send' | 'look' };
  failures: Readonly<Record<string, Failure | undefined>>;
  /** The item whose return was requested last. */
  doneItemId?: string;
  /** What the customer should know of that return. */
  notice?: ReturnNotice;
}

/**
 * The requests to return items of one order, one at a time. This outlives the page: otherwise a user who comes back
 * could send the same request again while it is on its way, or after its answer was lost.
 */
class ReturnWork extends ViewStore<ReturnWorkView> {
  /** For each item whose return may have been requested: what to do with that return once it is found. */
  private readonly unclear = new Map<string, { earlierId?: string; complete: Request['complete'] }>();

  /** For each item whose return was requested but does not show yet: the return that it had before. */
  private readonly late = new Map<string, { earlierId?: string; isSameSession: SessionGuard }>();

  constructor(private readonly orderId: string) {
    super({ failures: {} });
  }

  /** Requests a return, and tells whether that worked. An earlier return of the item (`earlierId`) is no sign of it. */
  send = (itemId: string, earlierId: string | undefined, { check, request, complete, onRefused }: Request) =>
    this.run(itemId, 'send', async () => {
      let isSent = false;
      try {
        const isSameSession = captureSessionGuard();
        await check?.();
        if (!isSameSession()) throw new SessionChangedError('Account changed. Open your order again.');
        isSent = true;
        const read = async () => {
          requireSession(isSameSession);
          return this.newCase(itemId, earlierId);
        };
        const find = () => readAwaited({ read, isAwaited: (caseId) => caseId === undefined });
        const caseId = await request().catch((error) => arrivedAnyway(error, find, isOutcomeUnclear));
        this.late.set(itemId, { earlierId, isSameSession });
        await this.finish(itemId, await complete?.(caseId));
        return true;
      } catch (error) {
        const isUnclear = isSent && isOutcomeUnclear(error);
        if (isUnclear) this.unclear.set(itemId, { earlierId, complete });
        if (isUnclear || !isLeftBehind(error)) this.fail(itemId, { text: returnFailure(error), isUnclear });
        if (isDefiniteRefusal(error)) onRefused?.();
        return false;
      }
    });

  /** After an unclear outcome: looks whether the request arrived, and otherwise frees the form. */
  lookAgain = (itemId: string, shownId?: string) =>
    this.run(itemId, 'look', async () => {
      const { earlierId, complete } = this.unclear.get(itemId) ?? {};
      try {
        const caseId = await this.newCase(itemId, earlierId);
        if (caseId) await this.finish(itemId, await complete?.(caseId), caseId === shownId);
        else this.fail(itemId, { text: 'This return was not requested yet. You can send it again.', isUnclear: false });
        return caseId !== undefined;
      } catch (error) {
        if (!isLeftBehind(error)) this.fail(itemId, { text: returnFailure(error), isUnclear: true });
        return false;
      }
    });

  /** For a return on the page: unless it was there before the request, it may be the one whose answer was lost. */
  checkShown = async (itemId: string, shownId: string): Promise<boolean> =>
    this.view.failures[itemId]?.isUnclear === true &&
    this.unclear.get(itemId)?.earlierId !== shownId &&
    this.lookAgain(itemId, shownId);

  /** The return of this item is requested, but the server does not show it yet: nobody may request it again now. */
  isLate = ({ order_line_item_id: itemId, return: shown }: ReturnableItem): boolean => {
    const late = this.late.get(itemId);
    if (late?.isSameSession() && late.earlierId === shown?.return_case_id) return true;
    this.late.delete(itemId);
    return false;
  };

  mayHaveArrived = (itemId: string): boolean =>
    this.view.running?.itemId === itemId || this.view.failures[itemId]?.isUnclear === true;

  /** The customer has read why it failed, and goes back. */
  forgetFailure = (itemId: string) => this.fail(itemId, undefined);

  private async run(itemId: string, step: 'send' | 'look', action: () => Promise<boolean>): Promise<boolean> {
    if (this.view.running) return false;
    this.fail(itemId, step === 'send' ? undefined : this.view.failures[itemId]);
    this.show({ running: { itemId, step } });
    try {
      return await action();
    } finally {
      this.show({ running: undefined });
    }
  }

  private fail(itemId: string, failure: Failure | undefined): void {
    this.show({ failures: { ...this.view.failures, [itemId]: failure } });
  }

  /** `isShown`: the return was on the page already, and was found without a tap, so nobody is led to it. */
  private finish(itemId: string, notice: ReturnNotice | undefined, isShown = false): void {
    this.unclear.delete(itemId);
    this.fail(itemId, undefined);
    this.show({ doneItemId: isShown ? this.view.doneItemId : itemId, notice: notice ?? this.view.notice });
  }

  private async newCase(itemId: string, earlierId: string | undefined): Promise<string | undefined> {
    const items = await getOrderReturns(this.orderId);
    const caseId = items.find((item) => item.order_line_item_id === itemId)?.return?.return_case_id;
    return caseId === earlierId ? undefined : caseId;
  }

  protected override onHidden(): void {
    if (this.view.running) return;
    const unclear = Object.entries(this.view.failures).filter(([, failure]) => failure?.isUnclear);
    this.show({ failures: Object.fromEntries(unclear), doneItemId: undefined, notice: undefined });
  }
}

const returnWork = perRun((orderId) => new ReturnWork(orderId));

export function useReturnWork(orderId: string) {
  const work = returnWork(orderId);
  return { work, ...useSyncExternalStore(work.subscribe, work.getView) };
}

/** What is on its way for one item, and what became of it. */
export function useItemSending(orderId: string, itemId: string, onDone: () => void) {
  const { work, running, failures } = useReturnWork(orderId);
  const lookAgain = async () => {
    if (await work.lookAgain(itemId)) onDone();
  };
  const checkShown = async (caseId: string) => {
    if (await work.checkShown(itemId, caseId)) onDone();
  };
  return {
    sending: running?.itemId === itemId && running.step === 'send',
    looking: running?.itemId === itemId && running.step === 'look',
    busy: running !== undefined,
    failure: failures[itemId],
    lookAgain: () => void lookAgain(),
    checkShown: (caseId: string) => void checkShown(caseId),
  };
}

export type ItemSending = ReturnType<typeof useItemSending>;

const PHOTOS_LEFT =
  'The return is requested, but not all of its photos are sent yet. If you leave now, the others will not be.';

interface ReturnSending extends Request {
  orderId: string;
  item: ReturnableItem;
  form: SentForm;
  /** Lets go of what was typed, also when the page was left meanwhile. */
  clear: () => void;
  onDone: () => void;
  onBack: () => void;
}

/** For a form that requests a return. */
export function useReturnSending({ orderId, item, form, clear, onDone, onBack, complete, ...request }: ReturnSending) {
  const { work } = useReturnWork(orderId);
  const itemId = item.order_line_item_id;
  const [earlierId] = useState(item.return?.return_case_id);
  const finish = async (caseId: string | undefined) => {
    // The photos take minutes on a poor line, so users who leave meanwhile are warned.
    const notice = complete && (await warnIfLeftDuring(complete(caseId), PHOTOS_LEFT));
    clear();
    return notice;
  };
  const send = async () => {
    const sent = work.send(itemId, earlierId, { ...request, complete: finish });
    form.note(() => undefined, { mayHaveArrived: () => work.mayHaveArrived(itemId) });
    if (await sent) onDone();
  };
  const sending = useItemSending(orderId, itemId, onDone);
  const isLocked = sending.busy || sending.failure?.isUnclear === true;
  return {
    ...sending,
    /** Nothing may be changed while the request is on its way, or may have arrived. */
    isLocked,
    send: () => void send(),
    /** Drops a request that was not sent. One that may have arrived is kept, in case it has not. */
    leave: () => {
      if (!isLocked) {
        clear();
        work.forgetFailure(itemId);
      }
      onBack();
    },
  };
}

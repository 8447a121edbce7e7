import { perSignIn, recordWork, useKeptForm, useRecordWork } from '@marevo/ui/writes';
import { useQueryClient } from '@tanstack/react-query';
import { useEffect, useEffectEvent, useRef, useState, useSyncExternalStore } from 'react';
import { signedInAgent } from '../session/bearerToken';
import { type AgentCustomer, type CustomerDetails, detailsOf, isLike } from './customerCalls';
import { customerWrite } from './customerWrite';
import { noteAdded, noteSaved } from './justSaved';
import { newCustomers } from './newCustomers';

const EMPTY: CustomerDetails = { name: '', phone: '', address: '' };

const NOT_SAVED = 'You have not saved this yet.';

/**
 * The form of a customer; without `known`, of a new one. What was typed of a new customer waits until the agent comes
 * back. Corrections are dropped when the agent leaves the form, unless they are on their way, or were to be saved and
 * the server has not refused them, or the agent comes back to them (`keep`).
 */
export function useCustomerDraft(known?: AgentCustomer) {
  const queries = useQueryClient();
  const reference = known?.reference ?? 'new';
  const work = useRecordWork(workKey(reference));
  const form = useKeptForm(formKey(reference), known ? detailsOf(known) : EMPTY, { outlivesApp: true });
  const { values: details } = form;
  const isUnfinished = work.busy || work.isLastUnclear;
  const failure = work.failureOf('save');
  /** The details were typed on an earlier visit, and the agent has not changed them since. */
  const [isFromBefore, setIsFromBefore] = useState(form.isTouched);
  const restored = isFromBefore && form.isTouched && !work.busy ? NOT_SAVED : undefined;
  const name = nameOf(details);

  const isKept = useRef(false);
  const leave = useEffectEvent(() => {
    // A new customer is kept, unless all was deleted again: the agent may only be looking something up.
    const isNewCustomer = !known && name !== '';
    // Without a connection, or with a busy server, nothing has arrived: the details are still to be saved.
    if (isNewCustomer || isKept.current || isFromBefore || (failure && work.isUnclear)) work.keepOutcome();
    else if (!isUnfinished) form.clear();
  });
  useEffect(() => () => leave(), []);

  /** A refusal is shown until the agent corrects something. */
  const change = (typed: Partial<CustomerDetails>) => {
    form.change(typed);
    setIsFromBefore(false);
    if (!isUnfinished && !work.isUnclear) work.forgetOutcome();
  };

  /** Calls `apply` with the customer as saved, if the agent still waits for it. */
  const save = (apply: (customer: AgentCustomer) => void) => {
    if (known) corrected('').last = known;
    const write = customerWrite(details, known);
    let saved: AgentCustomer | undefined;
    let isAnswered = false;
    return work.write({
      ...write,
      form,
      read: async (sent) => {
        if (!isAnswered) saved = await write.read(sent);
        return saved;
      },
      onDone: (answer) => {
        isAnswered = answer !== undefined;
        saved = answer ?? saved;
        if (saved) (known ? noteSaved : noteAdded)(queries, saved);
        else void queries.resetQueries({ queryKey: ['agent-directory'] });
        const isSameNumber = known && saved && isLike(saved, { phone: detailsOf(known).phone });
        if (saved && !isSameNumber) newCustomers().add(saved.reference);
      },
      close: () => saved && apply(saved),
    });
  };

  return {
    details,
    change,
    busy: work.busy,
    failure: failure ?? restored,
    /** The server has plainly refused what was to be saved. */
    isRefused: failure !== undefined && !work.isUnclear,
    save,
    /** What the agent would call this customer. */
    name,
    isTouched: form.isTouched,
    clear: form.clear,
    /** Call it before the agent is led away, such as to whoever has the same number. */
    keep: () => {
      isKept.current = true;
    },
  };
}

/** What the agent typed of a customer and left unsaved; without `known`, of a new customer. */
export function useUnsavedCustomer(known?: AgentCustomer) {
  const reference = known?.reference ?? 'new';
  const { watch, getView } = recordWork(workKey(reference));
  const { running, outcome } = useSyncExternalStore(watch, getView);
  const { isTouched, values, clear } = useKeptForm(formKey(reference), known ? detailsOf(known) : EMPTY);
  return { isUnsaved: isTouched && running === undefined, name: nameOf(values), outcome, clear };
}

/**
 * The customer whom the agent has corrected last: in a long list, nobody would come upon a correction that has failed.
 */
const corrected = perSignIn((): { last?: AgentCustomer } => ({}));
export const lastCorrected = () => corrected('').last;

/** Whether a correction of the customer has no clear answer yet: their number may be another one by now. */
export const mayBeCorrected = ({ reference }: AgentCustomer): boolean =>
  recordWork(workKey(reference)).hasUnfinishedWrite();

/** The failure that the list has last told the agent of, for each customer. */
const told = perSignIn((): { outcome?: object } => ({}));

/** As `useUnsavedCustomer`, for the list. `isNews`: the agent has not been told of this failure before. */
export function useUnsavedNews(known?: AgentCustomer): { name: string; isNews: boolean } | undefined {
  const { isUnsaved, name, outcome } = useUnsavedCustomer(known);
  const last = told(known?.reference ?? 'new');
  const [isNews] = useState(isUnsaved && last.outcome !== outcome);
  useEffect(() => {
    if (isUnsaved) last.outcome = outcome;
  }, [isUnsaved, outcome, last]);
  return isUnsaved ? { name, isNews } : undefined;
}

/** A half-typed customer may have no name yet. */
const nameOf = ({ name, phone, address }: CustomerDetails) => name.trim() || phone.trim() || address.trim();

const workKey = (reference: string) => `customer:${signedInAgent()}:${reference}`;
const formKey = (reference: string) => ['customer', signedInAgent(), reference];

import { ActionStore, mayBeUnread, perSignIn } from '@marevo/ui/writes';
import { useSyncExternalStore } from 'react';
import type { SavedLocation } from '../api/calls/savedLocations';
import { accountKey } from '../api/clientSession';
import { formFor, isBegun, type PlaceForm, type PlaceFormAction, placeForm, withoutPosition } from './placeForm';

interface PlaceWorkView {
  /** "save", or "deliver" or "remove" with the id of a place. */
  running?: string;
  /** Why the last change has failed, until its user has read it. */
  problem: string;
  /** The place that is added or changed, until it is saved or dropped. */
  form?: PlaceForm;
  /** Why it is not saved yet. */
  reason: string;
  /** The place that was saved last, until "My places" is left or the next one is opened. */
  savedId?: string;
}

/**
 * The changes of a customer's places. They go on after "My places" is left: the next order waits for them, and a
 * failure is told on the page where the user is by then.
 */
class PlaceWork extends ActionStore<PlaceWorkView> {
  private failedAt = 0;
  /** The places that were selected, the last one first. */
  private selectedIds: readonly string[] = [];

  /** Called by the running action if it fails. */
  fail = (problem: string): void => {
    this.failedAt = Date.now();
    this.show({ problem, ...(this.view.running === 'save' && { reason: problem }) });
  };

  /**
   * Opens the form of a place, or of a new one. If that place is still unsaved, the user goes on with what they typed.
   */
  open = (place?: SavedLocation, label?: string): void => {
    const { form } = this.view;
    const isSame = form && form.place?.saved_location_id === place?.saved_location_id;
    this.show({ problem: '', savedId: undefined, ...(!isSame && { form: formFor(place, label), reason: '' }) });
  };

  change = (action: PlaceFormAction): void => {
    const { form } = this.view;
    if (form) this.show({ form: placeForm(form, action) });
  };

  /** The form is dropped, or its place was saved. */
  close = (savedId?: string): void => this.show({ problem: '', form: undefined, reason: '', savedId });

  /**
   * Called when "My places" is left. What was typed for a new place is still there at the next visit, and so is what is
   * being saved or was refused.
   */
  leave = (): void => {
    const { running, reason, form } = this.view;
    this.show({ savedId: undefined });
    if (!form || running === 'save' || reason) return;
    const left = withoutPosition(form);
    this.show({ form: isBegun(left) ? left : undefined });
  };

  /** `before`: the place that was selected until then. */
  noteSelected = (id: string, before = id): void => {
    this.selectedIds = [...new Set([id, before, ...this.selectedIds])];
  };

  /** Returns the place that was selected before this one, if this one was selected last. */
  noteRemoved = (id: string): string | undefined => {
    const [last, before] = this.selectedIds;
    this.selectedIds = this.selectedIds.filter((one) => one !== id);
    return last === id ? before : undefined;
  };

  forgetProblem = (): void => this.show({ problem: '' });

  /**
   * Called when a page that tells the problem is left. If the user can hardly have read it, the next page tells it,
   * too, unless they have tried again.
   */
  problemRead = (): void => {
    if (this.view.running || !mayBeUnread(this.failedAt)) this.forgetProblem();
  };
}

const placeWork = perSignIn(() => new PlaceWork({ problem: '', reason: '' }));

/** The work on the places of the customer who is served. */
export function usePlaceWork() {
  const work = placeWork(accountKey('places'));
  return { work, ...useSyncExternalStore(work.subscribe, work.getView) };
}

import { useSyncExternalStore } from 'react';
import { ViewStore } from '../../../writes/ViewStore';

class Composing extends ViewStore<{ isFocused: boolean }> {
  note = (isFocused: boolean): void => this.show({ isFocused });
}

/** The box in which a message is written has the focus, and no search above the chats. */
export const composing = new Composing({ isFocused: false });

export const useIsComposing = (): boolean =>
  useSyncExternalStore(composing.subscribe, () => composing.getView().isFocused);

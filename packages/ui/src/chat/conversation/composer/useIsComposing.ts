import { useSyncExternalStore } from 'react';
import { ViewStore } from '../../../writes/ViewStore';

class Composing extends ViewStore<{ isFocused: boolean }> {
  note = (isFocused: boolean): void => this.show({ isFocused });
}

/** Whether the box in which a message is written has the focus. A search above the chats doesn't count. */
export const composing = new Composing({ isFocused: false });

export const useIsComposing = (): boolean =>
  useSyncExternalStore(composing.subscribe, () => composing.getView().isFocused);

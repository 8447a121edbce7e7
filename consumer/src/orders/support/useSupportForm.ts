import { useIsFocused } from '@react-navigation/native';
import { useSyncExternalStore } from 'react';
import { useCustomerForm } from '../../shared/useCustomerForm';
import { supportTalk } from './SupportTalk';

export interface SupportPlace {
  /** The label of the button that opens the form. It tells the forms apart: several stand on the page of an order. */
  button: string;
  orderId?: string;
  /** Help with an order is a form, and no talk with the support. */
  isQuick?: boolean;
}

/** What is being written to the support at one place of the app, and what came of it so far. */
export function useSupportForm({ button, orderId, isQuick }: SupportPlace) {
  const record = `support ${button} ${orderId}`;
  const form = useCustomerForm(record, { text: '', reason: '' }, { outlivesApp: isQuick });
  const talk = supportTalk(record);
  // Below another page nobody sees what came of it, so it stays news.
  const subscribe = useIsFocused() ? talk.subscribe : talk.watch;
  const view = useSyncExternalStore(subscribe, talk.getView);
  const isOpen = form.isOpen || view.asked !== '' || view.hasNews || view.sent !== undefined;
  return { record, form, talk, view, isOpen };
}

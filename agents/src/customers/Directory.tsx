import { randomUuid } from '@marevo/device';
import { KEPT_PLACE_MS } from '@marevo/ui';
import { useQuery } from '@tanstack/react-query';
import { useEffect, useEffectEvent, useReducer, useState } from 'react';
import type { AssistedOverlay } from '../assisted/AssistedOverlay';
import { endAssistance } from '../assisted/assistance';
import { bearerToken } from '../session/bearerToken';
import { AddCustomer } from './AddCustomer';
import { CustomerList } from './CustomerList';
import { CustomerPage } from './CustomerPage';
import { customersQuery } from './customerCalls';
import { isSettled, moveDirectory, startAt } from './directoryState';
import { leftList } from './leftList';

interface DirectoryProps {
  /** False while an assisted session hides the directory. */
  visible: boolean;
  /** Goes up when the agent taps "Customers" while the directory is open already. */
  askedAgain: number;
  onShop: (session: AssistedOverlay) => void;
}

/** The agent's customers, and the way to shop for one of them. */
export function Directory({ visible, askedAgain, onShop }: DirectoryProps) {
  const [left] = useState(() => leftList(''));
  const [{ search, view, listPage }, move] = useReducer(moveDirectory, left, stateToOpen);
  const leave = useEffectEvent(() => {
    if (search.text !== left.name) Object.assign(left, { text: search.text, listPage, at: Date.now() });
    left.name = undefined;
  });
  useEffect(() => () => leave(), []);
  const tab = useAssistanceTab();
  // Read here, so that the list is still there when the agent comes back from a customer.
  const list = useQuery({
    ...customersQuery(search.term, search.cursor),
    enabled: view.show === 'list' && isSettled(search),
  });

  // The agent can go back to the list at all times, whatever runs and whether or not the server can be reached.
  const toList = () => {
    if (view.show === 'list') return;
    void endAssistance(tab);
    move({ type: 'list' });
  };
  const followTab = useEffectEvent(toList);
  useEffect(() => {
    if (askedAgain > 0) followTab();
  }, [askedAgain]);

  if (view.show === 'list') {
    return <CustomerList tab={tab} search={search} list={list} notice={view.notice} move={move} />;
  }
  if (view.show === 'add') return <AddCustomer tab={tab} searched={view.searched} move={move} />;
  return (
    <CustomerPage
      // Otherwise the orders of a corrected number would stay until those of the new one are read.
      key={view.customer.contact_phone}
      tab={tab}
      view={view}
      visible={visible}
      move={move}
      onLeave={toList}
      onShop={onShop}
    />
  );
}

function stateToOpen({ text, listPage, at, name }: ReturnType<typeof leftList>) {
  const isKept = Date.now() - at < KEPT_PLACE_MS;
  return startAt(name ?? (isKept ? text : ''), isKept ? listPage : undefined);
}

/** Names the directory's place for a context on the server. Leaving the directory ends the context there. */
function useAssistanceTab(): string {
  const [tab] = useState(randomUuid);
  useEffect(() => {
    const token = bearerToken();
    return () => {
      if (token && token === bearerToken()) void endAssistance(tab);
    };
  }, [tab]);
  return tab;
}

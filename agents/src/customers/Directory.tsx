import { randomUuid } from '@marevo/device';
import { KEPT_PLACE_MS } from '@marevo/ui';
import { perSignIn } from '@marevo/ui/writes';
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

interface DirectoryProps {
  /** False while an assisted session hides the directory. */
  visible: boolean;
  /** Goes up when the agent asks for the list of customers from within the directory. */
  askedAgain: number;
  onShop: (session: AssistedOverlay) => void;
}

/** The agent's customers, and the way to shop for one of them. */
export function Directory({ visible, askedAgain, onShop }: DirectoryProps) {
  const [left] = useState(() => leftPage(''));
  const [{ search, view, listPage }, move] = useReducer(moveDirectory, left, pageToOpen);
  const leave = useEffectEvent(() => void Object.assign(left, { cursor: listPage, at: Date.now() }));
  useEffect(() => () => leave(), []);
  const tab = useAssistanceTab();
  // Asked here, so that the list is still there when the agent comes back from a customer.
  const list = useQuery({
    ...customersQuery(search.term, search.cursor),
    enabled: view.show === 'list' && isSettled(search),
  });

  // Open at all times, whatever runs and whether the server can be reached.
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
  if (view.show === 'add') return <AddCustomer tab={tab} move={move} />;
  return <CustomerPage tab={tab} view={view} visible={visible} move={move} onLeave={toList} onShop={onShop} />;
}

/** Where the agent was in the list when they left it for another tab. */
const leftPage = perSignIn((): { cursor?: string; at: number } => ({ at: 0 }));

const pageToOpen = ({ cursor, at }: ReturnType<typeof leftPage>) =>
  startAt(Date.now() - at < KEPT_PLACE_MS ? cursor : undefined);

/** Names the directory's place for a context on the server. Leaving the directory ends what is open there. */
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

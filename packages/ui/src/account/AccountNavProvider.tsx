import { createContext, type ReactNode, useContext } from 'react';
import type { AccountNavValue } from './accountNavValue';

const nothing = () => undefined;

const AccountNavContext = createContext<AccountNavValue>({
  nav: { navigate: nothing, replace: nothing, goBack: nothing },
  login: nothing,
});

export function AccountNavProvider({ value, children }: { value: AccountNavValue; children?: ReactNode }) {
  return <AccountNavContext.Provider value={value}>{children}</AccountNavContext.Provider>;
}

export const useNavigation = () => useContext(AccountNavContext).nav;

export function useRoute() {
  const { params } = useContext(AccountNavContext);
  return { params };
}

export function useAuth() {
  const { login } = useContext(AccountNavContext);
  return { login };
}

export const useLoginFooter = () => useContext(AccountNavContext).loginFooter;

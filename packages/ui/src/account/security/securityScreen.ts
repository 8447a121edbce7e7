import { createContext, useContext } from 'react';
import type { useOneAction } from '../../writes/useOneAction';
import type { SecuritySettings } from './securitySettings';
import type { useSecurityPanel } from './useSecurityPanel';
import type { useSecuritySettings } from './useSecuritySettings';

type Actions = ReturnType<typeof useOneAction>;
type Settings = ReturnType<typeof useSecuritySettings>;

/** What the sections of the screen share. */
export interface SecurityScreen
  extends Pick<Actions, 'run' | 'runNext'>,
    Pick<Settings, 'refresh' | 'save'>,
    ReturnType<typeof useSecurityPanel> {
  settings: SecuritySettings;
  busy: boolean;
  /** Spread it on the button that starts the action: it spins for its own action and rests during another. */
  buttonState: (action: string) => { loading: boolean; disabled: boolean };
}

export const SecurityScreenContext = createContext<SecurityScreen | undefined>(undefined);

export function useSecurityScreen(): SecurityScreen {
  const screen = useContext(SecurityScreenContext);
  if (!screen) throw new Error('Sections of the security screen stand inside PasswordSecurity.');
  return screen;
}

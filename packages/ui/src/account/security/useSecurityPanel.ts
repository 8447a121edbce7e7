import { useCallback, useState } from 'react';

export type SecurityPanel = 'google' | 'twoStep' | 'devices' | 'EMAIL' | 'WHATSAPP' | 'ADD_EMAIL' | 'activity';

/** At most one panel of the screen is open. */
export function useSecurityPanel() {
  const [panel, setPanel] = useState<SecurityPanel>();
  const toggle = useCallback((key: SecurityPanel) => setPanel((open) => (open === key ? undefined : key)), []);
  /** Leaves another panel open, which the user may have opened meanwhile. */
  const close = useCallback((key: SecurityPanel) => setPanel((open) => (open === key ? undefined : open)), []);
  return { panel, toggle, close };
}

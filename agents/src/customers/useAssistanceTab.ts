import { randomUuid } from '@marevo/device';
import { useEffect, useState } from 'react';
import { endAssistance } from '../assisted/assistance';
import { bearerToken } from '../session/bearerToken';

/** Names the directory's place for a context on the server. Leaving the directory ends what is open there. */
export function useAssistanceTab(): string {
  const [tab] = useState(randomUuid);
  useEffect(() => {
    const token = bearerToken();
    return () => {
      if (token && token === bearerToken()) void endAssistance(tab);
    };
  }, [tab]);
  return tab;
}

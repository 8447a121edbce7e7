import { AccountNavProvider, MarevoPasswordSecurity } from '@marevo/ui';
import { useMemo } from 'react';

const nothing = () => undefined;

/** The account kit's screen, whose way back leads to the account. */
export function Security({ onBack }: { onBack: () => void }) {
  const value = useMemo(
    () => ({ nav: { navigate: nothing, replace: nothing, goBack: onBack }, login: nothing }),
    [onBack],
  );
  return (
    <AccountNavProvider value={value}>
      <MarevoPasswordSecurity />
    </AccountNavProvider>
  );
}

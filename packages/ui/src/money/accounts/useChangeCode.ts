import { useState } from 'react';
import { useKeptCode } from '../../account/sentCode/useKeptCode';
import { sanitizePin } from '../../media/sanitizePin';
import type { AccountDetails } from './accountDetails';

interface SentCode {
  /** Where the code went. Absent if nobody knows whether it went out. */
  to?: string;
  /** When the code was sent, in ms. */
  at: number;
}

interface KeptDetails extends Pick<SentCode, 'to'> {
  details: AccountDetails;
}

/**
 * The code without which no payout account changes. Until it is used, the phone keeps the details of the account that
 * it was asked for.
 */
export function useChangeCode(owner: string, onFound: (details: AccountDetails) => void) {
  const [code, setCode] = useState('');
  const [sent, setSent] = useState<SentCode>();
  const kept = useKeptCode<KeptDetails>(`payout account ${owner}`, ({ sentAt, facts: { to, details } }) => {
    setSent({ to, at: sentAt });
    onFound(details);
  });
  return {
    code,
    sent,
    // Copied from an e-mail, it often has spaces around it.
    type: (typed: string) => setCode(sanitizePin(typed, 6)),
    /** Clears a code that the server has refused. */
    refuse: (refused: string) => setCode((now) => (now === refused ? '' : now)),
    /** Notes that a code was asked for. */
    expect: (details: AccountDetails, to?: string) => {
      setSent({ to, at: Date.now() });
      kept.keep({ to, details });
    },
    /** Notes that the user has corrected the account. */
    correct: (details: AccountDetails) => {
      if (sent) kept.keep({ to: sent.to, details }, sent.at);
    },
    drop: () => {
      setCode('');
      setSent(undefined);
      kept.drop();
    },
  };
}

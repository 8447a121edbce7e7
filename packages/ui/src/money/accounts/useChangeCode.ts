import { useState } from 'react';
import { useKeptCode } from '../../account/sentCode/useKeptCode';
import { sanitizePin } from '../../media/sanitizePin';
import type { AccountDetails } from './accountDetails';

interface SentCode {
  /** Absent where nobody knows whether it went out. */
  to?: string;
  /** In ms. */
  at: number;
}

interface KeptDetails extends Pick<SentCode, 'to'> {
  details: AccountDetails;
}

/** The code that a payout account needs. Until it is used, the phone keeps for which account it was asked for. */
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
    /** The server has not taken this one. */
    refuse: (refused: string) => setCode((now) => (now === refused ? '' : now)),
    /** It was asked for. */
    expect: (details: AccountDetails, to?: string) => {
      setSent({ to, at: Date.now() });
      kept.keep({ to, details });
    },
    /** The account is corrected. */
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

import { useEffect, useState } from 'react';
import { answerOf } from '../inviteCalls';

interface PartnerReferralCode {
  code: string;
  rewardsEnabled: { customers: boolean; merchants: boolean; riders: boolean };
  windowMonths: number;
  applicationHint: string;
  shareText: string;
}

interface PartnerReferralEarnings {
  referrals: unknown[];
  earned: string;
  pending: string;
  carried_forward?: string | null;
  minimum_payout: string;
}

interface PartnerReferrals {
  invite?: PartnerReferralCode;
  earnings?: PartnerReferralEarnings;
  failed?: boolean;
}

/** The invite code, and what it has brought if that can be read. */
export function usePartnerReferrals(fetchJson: (path: string) => Promise<unknown>, base: string): PartnerReferrals {
  const [known, setKnown] = useState<PartnerReferrals>({});
  useEffect(() => {
    let current = true;
    const show = (fields: PartnerReferrals) => current && setKnown((before) => ({ ...before, ...fields }));
    setKnown({});
    answerOf<PartnerReferralCode>(fetchJson(`${base}/referrals`)).then(
      (invite) => show({ invite }),
      () => show({ failed: true }),
    );
    answerOf<PartnerReferralEarnings>(fetchJson(`${base}/referrals/earnings`)).then(
      (earnings) => show({ earnings }),
      () => undefined,
    );
    return () => {
      current = false;
    };
  }, [fetchJson, base]);
  return known;
}

import type { SentForm } from '@marevo/ui/writes';
import { useQuery } from '@tanstack/react-query';
import type { MerchantPermission } from '../records/MerchantMe';
import type { WholesaleClaim } from '../records/WholesaleClaim';
import { useMyPermissions } from '../session/capabilities';
import { useBuyer } from '../session/useBuyer';
import { useCardWrites } from '../session/useCardWrites';
import type { ClaimsCardProps } from './ClaimsCard';
import type { ClaimAction } from './claimActions';
import { claimsQuery } from './claimsQuery';

const MAY: Record<ClaimsCardProps['side'], { read: MerchantPermission; act: MerchantPermission }> = {
  BUYER: { read: 'purchasing.view', act: 'purchasing.receive' },
  SELLER: { read: 'wholesale.orders', act: 'wholesale.orders' },
};

interface ClaimAnswer {
  action: ClaimAction;
  /** The problem as it stood when the user chose the action. */
  claim: WholesaleClaim;
  reason: string;
  form: SentForm;
  close: () => void;
}

/** Other reads that show a problem, or the refund for it. */
const CHANGED = ['receiving', 'reconciliation', 'po', 'receiving-queue'];

/** The problems of the buyer or of the shop, and what that side does about them, one thing at a time. */
export function useClaims({ side, orderId }: ClaimsCardProps) {
  const { key, isReady } = useBuyer();
  const permissions = useMyPermissions() ?? [];
  const canRead = isReady && permissions.includes(MAY[side].read);
  const query = useQuery({ ...claimsQuery({ side, orderId }, key), enabled: canRead });
  const { write, running, failureOf, forgetOutcome } = useCardWrites({
    record: ['claims', side, orderId ?? ''],
    query,
    alsoChanges: CHANGED,
    sessionText: 'Connect and check the problem again.',
  });

  const act = ({ action, claim, reason, form, close }: ClaimAnswer) => {
    const { claim_id: claimId, updated_at } = claim;
    void write({
      name: claimId,
      sends: [action.name, reason],
      form,
      send: () => action.send(claimId, reason, updated_at),
      isDone: ({ claims }) => {
        const now = claims.find(({ claim_id }) => claim_id === claimId);
        return now !== undefined && action.isDone(now, reason);
      },
      isFinal: true,
      close,
    });
  };

  return {
    side,
    orderId,
    query,
    canRead,
    mayAct: permissions.includes(MAY[side].act),
    isFresh: canRead && !query.isFetching && !query.isError,
    /** The id of the problem whose change is on its way. */
    running,
    failureOf,
    forgetOutcome,
    act,
  };
}

export type Claims = ReturnType<typeof useClaims>;

/** What a single problem needs of `Claims`. */
export type ClaimsWork = Omit<Claims, 'query' | 'canRead'>;

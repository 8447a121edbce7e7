import { errorMessage } from '@marevo/ui';
import { arrivedAnyway, useOneAction } from '@marevo/ui/writes';
import { useQuery, useQueryClient } from '@tanstack/react-query';
import { useState } from 'react';
import { listClaims, sellerClaims } from '../api/calls/claims';
import type { MerchantPermission } from '../records/MerchantMe';
import type { WholesaleClaim } from '../records/WholesaleClaim';
import { useMyPermissions } from '../session/capabilities';
import { useBuyer } from '../session/useBuyer';
import { useSessionCheck } from '../session/useSessionCheck';
import type { ClaimsCardProps } from './ClaimsCard';
import type { ClaimAction } from './claimActions';

const MAY: Record<ClaimsCardProps['side'], { read: MerchantPermission; act: MerchantPermission }> = {
  BUYER: { read: 'purchasing.view', act: 'purchasing.receive' },
  SELLER: { read: 'wholesale.orders', act: 'wholesale.orders' },
};

/** What else tells of a problem, or of the money that comes back for it. */
const CHANGED = ['claims', 'receiving', 'reconciliation', 'po', 'receiving-queue'];

/** The problems of one side, and what it does about them, one at a time. */
export function useClaims({ side, orderId }: ClaimsCardProps) {
  const { key, isReady } = useBuyer();
  const permissions = useMyPermissions() ?? [];
  const queries = useQueryClient();
  const requireSession = useSessionCheck();
  const { running, run } = useOneAction();
  const [failure, setFailure] = useState<{ claimId: string; text: string }>();

  const canRead = isReady && permissions.includes(MAY[side].read);
  const mayAct = permissions.includes(MAY[side].act);
  const read = () => (side === 'BUYER' ? listClaims(orderId) : sellerClaims(orderId));
  const query = useQuery({
    queryKey: ['claims', side, ...key, orderId],
    queryFn: read,
    enabled: canRead,
    refetchOnMount: 'always',
  });
  const isFresh = canRead && !query.isFetching && !query.isError;

  /** Whether it was done, to the problem as it stood when the action was chosen. */
  const act = async (action: ClaimAction, { claim_id: claimId, updated_at }: WholesaleClaim, reason: string) => {
    let done = false;
    await run(action.name, async () => {
      setFailure(undefined);
      try {
        const text = 'Connect and check the problem again.';
        requireSession(text);
        if (!isFresh || !mayAct) throw new Error(text);
        await action.send(claimId, reason, updated_at).catch((error) =>
          arrivedAnyway(error, async () => {
            const { claims } = await read();
            return claims.some((claim) => claim.claim_id === claimId && action.isDone(claim));
          }),
        );
        done = true;
      } catch (error) {
        setFailure({ claimId, text: errorMessage(error, 'Something went wrong') });
      }
      await Promise.all(CHANGED.map((name) => queries.invalidateQueries({ queryKey: [name] })));
    });
    return done;
  };

  return { side, orderId, query, canRead, mayAct, isFresh, running, failure, act };
}

export type Claims = ReturnType<typeof useClaims>;

/** What a single problem needs of them. */
export type ClaimsWork = Omit<Claims, 'query' | 'canRead'>;

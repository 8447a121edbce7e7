/*
 * Lists buyer claims in several states, with at most one unfolded. Each sample is a small change
 * to the claim that wholesaleClaim builds, and all rows share one claims object in place of the
 * real actions. An action on a row leads to a failure text, which is kept with the claim's id and
 * so comes back to that row alone.
 */
import { ClaimRow, wholesaleClaim } from '@marevo/merchants/parts';
import { ListGroup } from '@marevo/ui';
import { type ComponentProps, useState } from 'react';
import { drawnPicture } from '../../frame/drawnPicture';

type Claim = ComponentProps<typeof ClaimRow>['claim'];

const PHOTO = drawnPicture({ width: 300, height: 300, color: '#0F766E' });

/**
 * The empty first entry shows the claim with the id 'open'. The ids must differ, because they
 * serve as React keys, decide which row is open and tell whose failure is shown.
 */
const SAMPLES: Partial<Claim>[] = [
  {},
  {
    claim_id: 'order',
    kind: 'DELIVERY_DISPUTE',
    amount_claimed: null,
    product_name: null,
    photo_url: null,
    quantity: 0,
    buyer: 'Nansubuga General Merchandise and Household Supplies, Wandegeya Market',
    reason: 'Goods have not arrived: the driver called on Monday and nobody has heard from him since.',
  },
  {
    claim_id: 'disputed',
    status: 'SUPPLIER_DISPUTED',
    supplier_response: 'The sacks were dry when they left the shop.',
  },
  { claim_id: 'moving', status: 'CLOSED', refund_id: 'r1', refund_status: 'POSTED', payout_status: 'FAILED' },
  {
    claim_id: 'paid',
    status: 'CLOSED',
    refund_id: 'r2',
    payout_status: 'PAID',
    payout_amount: '220000.00',
    resolution_note: 'The photos show wet sacks.',
  },
];

/** The problems that a shop answers; an agent only ever buys. */
export function Page() {
  // Holds the id of the unfolded row, or undefined when all are folded. Opening another row
  // replaces the id and thereby folds the one before.
  const [openId, setOpenId] = useState<string>();
  const [failure, setFailure] = useState<{ claimId: string; text: string }>();
  const claims = {
    side: 'SELLER',
    orderId: 'po1',
    mayAct: true,
    isFresh: true,
    running: undefined,
    // After a failure on 'moving', failureOf('paid') gives undefined. With neither a failure nor a
    // name the two sides are equal, but the text is undefined as well.
    failureOf: (name?: string) => (failure?.claimId === name ? failure?.text : undefined),
    forgetOutcome: () => setFailure(undefined),
    // No action succeeds here. The failure is stored under the claim's own id and replaces one
    // that another row had.
    act: ({ claim }: { claim: Claim }) =>
      setFailure({ claimId: claim.claim_id, text: 'This problem has changed. Check it again.' }),
  } as const;
  return (
    <ListGroup title="Buyer problems">
      {SAMPLES.map((change) => {
        // The change is spread last and so wins: a sample with photo_url null loses the picture
        // given here.
        const claim = wholesaleClaim({ claim_id: 'open', photo_url: PHOTO, ...change });
        const id = claim.claim_id;
        return (
          <ClaimRow
            key={id}
            claim={claim}
            claims={claims}
            isOpen={id === openId}
            onToggle={() => setOpenId(id === openId ? undefined : id)}
          />
        );
      })}
    </ListGroup>
  );
}

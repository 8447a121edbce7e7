/*
 * Lists one side's reported problems in a section, with a button that reads them again. useClaims
 * supplies both the query and the actions; the claims in the answer go to ClaimRows, which splits
 * them into waiting and past and shows them page by page. The open row, the page length and the
 * choice to see past ones are state of ClaimRows, while everything about reading and permission
 * comes from the hook.
 */
import { Button, InlineAlert, ListGroup, Section, Stack, ThemedText } from '@marevo/ui';
import { useState } from 'react';
import type { WholesaleClaim } from '../records/WholesaleClaim';
import { BuyerQuery } from '../shared/BuyerQuery';
import { ClaimRow } from './ClaimRow';
import { type ClaimSide, claimGroups } from './claimState';
import { type Claims, useClaims } from './useClaims';

export interface ClaimsCardProps {
  side: ClaimSide;
  /** Only the problems of this order. */
  orderId?: string;
  /** Whether the order has refunds, which it can have without a reported problem. Left out if nobody knows. */
  hasRefunds?: boolean;
}

/** The reported problems, and where each stands. */
export function ClaimsCard(props: ClaimsCardProps) {
  const claims = useClaims(props);
  // Without the right to read, the refresh button appears just when earlier data is still there,
  // and is then disabled. It is left out during the first load.
  const { query, canRead } = claims;
  return (
    <Section title={props.side === 'BUYER' ? 'My order problems' : 'Buyer problems'}>
      <Stack gap={3}>
        <BuyerQuery query={query} finding="Checking problems…">
          {(answer) => <ClaimRows claims={claims} all={answer.claims} hasRefunds={props.hasRefunds} />}
        </BuyerQuery>
        {(canRead || query.data) && !query.isLoading && (
          <Button
            block
            variant="secondary"
            icon="refresh"
            loading={query.isFetching}
            disabled={!canRead}
            onPress={() => void query.refetch()}
          >
            Check status
          </Button>
        )}
        {!canRead && <InlineAlert>Connect with permission to see order problems.</InlineAlert>}
      </Stack>
    </Section>
  );
}

/**
 * Rows shown at first, and added by each tap on "More problems": 12, 24, 36.
 */
const PAGE = 12;

interface ClaimRowsProps extends Pick<ClaimsCardProps, 'hasRefunds'> {
  claims: Claims;
  all: readonly WholesaleClaim[];
}

function ClaimRows({ claims, all, hasRefunds }: ClaimRowsProps) {
  // One id for the whole list, so opening a row closes the one before.
  const [openId, setOpenId] = useState<string>();
  const [showsPast, setShowsPast] = useState(false);
  const [count, setCount] = useState(PAGE);
  // Worked out anew on each render, so a fresh answer can move a problem to the other group
  // without any state to correct.
  const { waiting, past } = claimGroups(all);
  // Past rows go after the waiting ones, and the row limit counts both together.
  const rows = showsPast ? [...waiting, ...past] : waiting;
  return (
    <>
      {waiting.length === 0 && (
        <ThemedText tone="muted">
          {hasRefunds === false ? 'No problems or refunds waiting.' : 'No problems waiting.'}
        </ThemedText>
      )}
      {rows.length > 0 && (
        <ListGroup>
          {rows.slice(0, count).map((claim) => (
            <ClaimRow
              key={claim.claim_id}
              claim={claim}
              claims={claims}
              isOpen={claim.claim_id === openId}
              onToggle={() => setOpenId(claim.claim_id === openId ? undefined : claim.claim_id)}
            />
          ))}
        </ListGroup>
      )}
      {rows.length > count && (
        <Button block variant="secondary" onPress={() => setCount(count + PAGE)}>
          More problems
        </Button>
      )}
      {past.length > 0 && (
        <Button
          block
          variant="secondary"
          icon="history"
          expanded={showsPast}
          onPress={() => {
            setShowsPast(!showsPast);
            // Back to the first page whichever way the list switches. With 12 or more waiting,
            // past ones come into view only after "More problems".
            setCount(PAGE);
          }}
        >
          {showsPast ? 'Hide past problems' : `Past problems (${past.length})`}
        </Button>
      )}
    </>
  );
}

import { Button, InlineAlert, Row, ThemedText } from '@marevo/ui';
import { useState } from 'react';
import { listInstalmentAgreements } from '../../api/calls/instalments';
import { LiveState } from '../LiveState';
import { useLive } from '../useLive';
import { AgreementCard } from './AgreementCard';
import type { AgreementSide } from './agreementRules';

const NOTICES: Record<AgreementSide, string> = {
  seller: 'Money paid is not money available to withdraw. Wait for the normal order before handing over goods.',
  buyer: 'Payments cannot be started here yet.',
};

const NOTHING: Record<AgreementSide, string> = {
  seller: 'No customers paying bit by bit yet.',
  buyer: 'No purchases being paid bit by bit yet.',
};

/** The agreements of one side, a page at a time. */
export function AgreementList({ side }: { side: AgreementSide }) {
  /** Where each page after the first begins, up to the one that is shown. */
  const [starts, setStarts] = useState<readonly string[]>([]);
  const after = starts.at(-1);
  const live = useLive({
    name: ['agreements', side, after ?? ''],
    read: () => listInstalmentAgreements(side, after),
  });
  const next = live.query.data?.next;
  return (
    <>
      <LiveState live={live} offline="Connect to see the latest payments.">
        {({ agreements }) => (
          <>
            <InlineAlert>{NOTICES[side]}</InlineAlert>
            {agreements.length === 0 && <ThemedText tone="muted">{NOTHING[side]}</ThemedText>}
            {agreements.map((agreement) => (
              <AgreementCard key={agreement.id} agreement={agreement} side={side} live={live} />
            ))}
          </>
        )}
      </LiveState>
      {(next || after) && (
        <Row wrap>
          {after && (
            <Button variant="secondary" onPress={() => setStarts(starts.slice(0, -1))}>
              Previous purchases
            </Button>
          )}
          {next && (
            <Button variant="secondary" onPress={() => setStarts([...starts, next])}>
              Next purchases
            </Button>
          )}
        </Row>
      )}
    </>
  );
}

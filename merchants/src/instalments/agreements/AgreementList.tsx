import { Button, InlineAlert, IntoView, Row, ThemedText } from '@marevo/ui';
import { Fragment, useState } from 'react';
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
  /** Where each page after the first begins, up to the one that is shown. Absent until a page is turned. */
  const [turned, turn] = useState<readonly string[]>();
  const starts = turned ?? [];
  const after = starts.at(-1);
  const live = useLive({
    name: ['agreements', side, after ?? ''],
    read: () => listInstalmentAgreements(side, after),
  });
  const next = live.query.data?.next;
  // A user who turns the page stands at its end: the page scrolls to where the next one begins.
  const Frame = turned ? IntoView : Fragment;
  return (
    <>
      <LiveState live={live} offline="Connect to see the latest payments.">
        {({ agreements }) => (
          <>
            <Frame key={after}>
              <InlineAlert>{NOTICES[side]}</InlineAlert>
            </Frame>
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
            <Button variant="secondary" onPress={() => turn(starts.slice(0, -1))}>
              Previous purchases
            </Button>
          )}
          {next && (
            <Button variant="secondary" onPress={() => turn([...starts, next])}>
              Next purchases
            </Button>
          )}
        </Row>
      )}
    </>
  );
}

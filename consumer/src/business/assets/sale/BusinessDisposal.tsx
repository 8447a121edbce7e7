/*
 * Chooses what a member sees about selling one asset: the request in force, a reason why none can
 * be started, the form for a new one or the button that opens it. The first case that holds wins,
 * so a request in force hides the form even while it is open. Decisions and new requests share one
 * writes object, and past requests are listed below whichever case applies.
 */
import { AnswerAlert, Button, formatMoneyText, IntoView, Section, ThemedText } from '@marevo/ui';
import { useState } from 'react';
import { ugandaDate } from '../../../motorsProperty/visits/ugandaTime';
import type { BusinessAssetDetail } from '../../../records/business/assets';
import { labelIn } from '../assetWords';
import type { AssetWrites } from '../useAsset';
import { AskToSell } from './AskToSell';
import { canBeOffered, DISPOSAL_STATE_LABELS } from './disposalRules';
import { SaleRequest } from './SaleRequest';

interface BusinessDisposalProps {
  detail: BusinessAssetDetail;
  permissions: readonly string[];
  writes: AssetWrites;
}

/** Permission to sell a thing. It neither lists nor sells it. */
export function BusinessDisposal({ detail, permissions, writes }: BusinessDisposalProps) {
  // Only the form's onClose sets this back to false; a request that takes the form's place leaves
  // it as it is.
  const [isAsking, setAsking] = useState(false);
  const { asset, disposal } = detail;
  const mayAsk = permissions.includes('assets.sell');
  const mayApprove = permissions.includes('assets.approveSale');
  // Needs disposal data and at least one of the two rights. An approver without assets.sell sees
  // the requests but gets no button to start one.
  if (!disposal || !(mayAsk || mayApprove)) return null;
  const { current, history, more } = disposal;
  // Matters only while no request is in force: an item that has since become unfit for sale still
  // shows its current request.
  const isOffered = canBeOffered(asset);
  // Why the user's request was not sent: a colleague's came first, or the user's own first try has arrived.
  const unsent = writes.failureOf('REQUEST');
  return (
    <Section title="Sell this item">
      <ThemedText variant="bodySmall" tone="muted">
        You can ask for permission to sell. The item will not be listed, sold or paid for yet.
      </ThemedText>
      {current ? (
        <>
          <SaleRequest key={current.id} request={current} detail={detail} mayApprove={mayApprove} writes={writes} />
          {unsent && <AnswerAlert tone="alert">{unsent}</AnswerAlert>}
        </>
      ) : !isOffered ? (
        <ThemedText>This item cannot be prepared for sale.</ThemedText>
      ) : !mayAsk ? (
        <ThemedText>Only someone allowed to sell can start a request.</ThemedText>
      ) : isAsking ? (
        <IntoView>
          <AskToSell detail={detail} writes={writes} onClose={() => setAsking(false)} />
        </IntoView>
      ) : (
        <Button variant="secondary" disabled={writes.busy} onPress={() => setAsking(true)}>
          Ask to sell this item
        </Button>
      )}
      {history.length > 0 && (
        <>
          <ThemedText variant="subheading">Past sale requests</ThemedText>
          {history.map(({ id, createdAt, state, price }) => (
            <ThemedText key={id} variant="bodySmall">
              {`${ugandaDate(createdAt)} · ${labelIn(DISPOSAL_STATE_LABELS, state)} · ${formatMoneyText(price)}`}
            </ThemedText>
          ))}
          {more && (
            <ThemedText variant="bodySmall" tone="muted">
              Showing the latest 20 requests. Older records are retained.
            </ThemedText>
          )}
        </>
      )}
    </Section>
  );
}

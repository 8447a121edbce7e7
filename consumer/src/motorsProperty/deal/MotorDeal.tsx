/*
 * Lays out the whole page of a deal that has been read. `useDeal` turns the reads into one `deal`
 * object, and every card gets that same object, so they share the open panel, the running write
 * and its outcome. Most cards decide for themselves whether they have anything to show; the page
 * itself only swaps the checks for their notes when the deal is called off. Refreshing goes
 * through a separate action, and is blocked while a write is busy.
 */
import { AnswerAlert, Button, Row, Screen, TYPE } from '@marevo/ui';
import { useOneAction } from '@marevo/ui/writes';
import { StyleSheet } from 'react-native';
import { Outdated } from '../../orders/Outdated';
import { CancelDeal } from './CancelDeal';
import { CheckNotes } from './checks/CheckNotes';
import { ChecksCard } from './checks/ChecksCard';
import { MoneyStatus } from './MoneyStatus';
import { ProblemReport } from './ProblemReport';
import { PaymentCard } from './payment/PaymentCard';
import { ReceiptCard } from './ReceiptCard';
import { SaleSummary } from './SaleSummary';
import { useDeal } from './useDeal';
import type { DealNow, DealReads } from './useDealReads';

interface MotorDealProps {
  dealId: string;
  reads: DealReads;
  /**
   * Required here, so that `useDeal` can rely on a deal being present: the caller mounts this
   * component only once there is one.
   */
  now: DealNow;
}

/** The purchase or sale of a vehicle or property, from the agreed price to the seller's money. */
export function MotorDeal({ dealId, reads, now }: MotorDealProps) {
  const deal = useDeal(dealId, reads, now);
  // Separate from the deal's own writes, so the refresh button shows its spinner for a press on it
  // and not for a payment or a report.
  const looking = useOneAction();
  const { kind, isBuyer, online, isCurrent, busy, outcome } = deal;
  return (
    <Screen title={now.offer.title} subtitle={`Your ${kind.noun} ${isBuyer ? 'purchase' : 'sale'}`} width="reading">
      <SaleSummary deal={deal} />
      {outcome && <AnswerAlert tone={outcome.tone}>{outcome.text}</AnswerAlert>}
      <Row style={styles.refresh}>
        <Button
          variant="secondary"
          icon="refresh"
          disabled={!online || busy}
          loading={looking.busy}
          onPress={() => void looking.run('look', deal.refresh)}
        >
          Refresh status
        </Button>
        {online && !isCurrent && !busy && (
          <Outdated text="Refreshing deal information. Check the latest status before taking action." />
        )}
      </Row>
      <PaymentCard deal={deal} />
      {deal.isCalledOff ? <CheckNotes deal={deal} /> : <ChecksCard deal={deal} />}
      <ReceiptCard deal={deal} />
      <MoneyStatus deal={deal} />
      <ProblemReport deal={deal} />
      <CancelDeal deal={deal} />
    </Screen>
  );
}

// The four lines that the notice takes on a small phone, so that nothing below moves when it appears.
const styles = StyleSheet.create({ refresh: { minHeight: 4 * TYPE.caption.lineHeight } });

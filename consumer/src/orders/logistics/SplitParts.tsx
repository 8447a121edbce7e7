import { Badge, Button, Row, Stack, ThemedText } from '@marevo/ui';
import { isDelivered, type SplitDelivery } from '../../records/orders/orderLogistics';
import { Muted } from '../Muted';

interface SplitPartsProps {
  delivery: SplitDelivery;
  /** The delivery comes to a door. */
  isBrought: boolean;
  /** By part: whether the customer has said that it came. */
  receipts: Record<string, boolean>;
  busy: boolean;
  onReceipt: (legId: string, received: boolean) => void;
}

/** A delivery that comes in parts, each with a delivery partner of its own. */
export const SplitParts = ({ delivery: { summary, legs }, isBrought, receipts, busy, onReceipt }: SplitPartsProps) => (
  <Stack gap={3}>
    <Muted text={summary} />
    {isBrought && (
      <Muted text="Each part comes with its own Delivery Partner. Give each of them your delivery PIN when they hand you their part; never accept a part without it." />
    )}
    {legs?.map((leg) => (
      <Stack key={leg.leg_id} gap={2}>
        <Badge tone={isDelivered(leg) ? 'success' : 'neutral'}>{isDelivered(leg) ? 'Delivered' : 'On the way'}</Badge>
        <ThemedText>
          {`Part ${leg.parallel_index + 1}: ${(leg.items ?? []).map(({ quantity, name }) => `${quantity}× ${name}`).join(', ')}`}
        </ThemedText>
        {isDelivered(leg) && (
          <Row gap={2} wrap>
            {[true, false].map((received) => {
              const isSaid = receipts[leg.leg_id] === received;
              return (
                <Button
                  key={String(received)}
                  size="sm"
                  variant="secondary"
                  icon={isSaid ? 'check' : undefined}
                  selected={isSaid}
                  about={`Part ${leg.parallel_index + 1}`}
                  disabled={busy}
                  onPress={() => onReceipt(leg.leg_id, received)}
                >
                  {received ? 'I got this part' : 'Not received'}
                </Button>
              );
            })}
          </Row>
        )}
        {!isDelivered(leg) && receipts[leg.leg_id] === false && (
          <Muted text="You told Marevo that you have not received this part." />
        )}
      </Stack>
    ))}
  </Stack>
);

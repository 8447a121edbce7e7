import { Card, Divider, Stack, TapShield, ThemedText, useNewRows } from '@marevo/ui';
import { Fragment } from 'react';
import { SoughtDetail } from '../SoughtDetail';
import { DisputeRow } from './DisputeRow';
import { NewDispute } from './NewDispute';
import { type TrustLine, useDisputes } from './useOrderTrust';

interface DisputesCardProps {
  orderId: string;
  lines: readonly TrustLine[];
}

export function DisputesCard({ orderId, lines }: DisputesCardProps) {
  const state = useDisputes(orderId);
  const shopOf = (lineId: string) =>
    lines.length > 1 ? lines.find(({ order_line_id }) => order_line_id === lineId)?.merchant_name : undefined;
  const rows = useNewRows(state.disputes?.map(({ dispute_id }) => dispute_id));
  return (
    <Card>
      <Stack gap={4}>
        <ThemedText variant="subheading" accessibilityRole="header">
          Disputes
        </ThemedText>
        {(state.disputes ?? []).map((dispute) => {
          const Place = rows.placeOf(dispute.dispute_id);
          return (
            <Fragment key={dispute.dispute_id}>
              <Place>
                <SoughtDetail id={dispute.dispute_id}>
                  <DisputeRow dispute={dispute} shop={shopOf(dispute.order_line_id)} state={state} />
                </SoughtDetail>
              </Place>
              <Divider />
            </Fragment>
          );
        })}
        <NewDispute orderId={orderId} lines={lines} state={state} onOpened={rows.noteAdded} />
        <TapShield key={state.disputes?.length} />
      </Stack>
    </Card>
  );
}

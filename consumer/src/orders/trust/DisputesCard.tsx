import { Card, Divider, Stack, TapShield, ThemedText } from '@marevo/ui';
import { Fragment } from 'react';
import { DisputeRow } from './DisputeRow';
import { NewDispute } from './NewDispute';
import { type TrustLine, useDisputes } from './useOrderTrust';

interface DisputesCardProps {
  orderId: string;
  lines: readonly TrustLine[];
}

export function DisputesCard({ orderId, lines }: DisputesCardProps) {
  const state = useDisputes(orderId);
  return (
    <Card>
      <Stack gap={4}>
        <ThemedText variant="subheading" accessibilityRole="header">
          Disputes
        </ThemedText>
        {(state.disputes ?? []).map((dispute) => (
          <Fragment key={dispute.dispute_id}>
            <DisputeRow dispute={dispute} state={state} />
            <Divider />
          </Fragment>
        ))}
        <NewDispute orderId={orderId} lines={lines} state={state} />
        <TapShield key={state.disputes?.length} />
      </Stack>
    </Card>
  );
}

import { Card, Divider, Stack, ThemedText } from '@marevo/ui';
import { Fragment } from 'react';
import type { Dispute } from '../../api/calls/disputes';
import { DisputeRow } from './DisputeRow';
import { NewDispute } from './NewDispute';
import type { TrustLine, TrustWrites } from './useOrderTrust';

interface DisputesCardProps {
  orderId: string;
  lines: readonly TrustLine[];
  disputes: readonly Dispute[];
  writes: TrustWrites;
}

export const DisputesCard = ({ orderId, lines, disputes, writes }: DisputesCardProps) => (
  <Card>
    <Stack gap={4}>
      <ThemedText variant="subheading" accessibilityRole="header">
        Disputes
      </ThemedText>
      {disputes.map((dispute) => (
        <Fragment key={dispute.dispute_id}>
          <DisputeRow dispute={dispute} writes={writes} />
          <Divider />
        </Fragment>
      ))}
      <NewDispute orderId={orderId} lines={lines} disputes={disputes} writes={writes} />
    </Stack>
  </Card>
);

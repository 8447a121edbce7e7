import type { ReactNode } from 'react';
import type { PartnerApplication } from '../../account/onboarding/partnerApplication';
import { Button } from '../../controls/buttons/Button';
import { Badge } from '../../controls/cards/Badge';
import { Card } from '../../controls/cards/Card';
import { InlineAlert } from '../../controls/cards/InlineAlert';
import { Icon } from '../../controls/icons/Icon';
import { ThemedText } from '../../controls/text/ThemedText';
import { formatDate } from '../../format/formatDate';
import { Row } from '../../layout/Row';
import { Stack } from '../../layout/Stack';
import { isRejected, statusInfo } from '../applicationTables';
import { pudoApplicationStatus } from '../pickupPoints/pudoApplicationStatus';
import { LastOutcome } from './LastOutcome';

interface PudoStatusCardProps {
  application: PartnerApplication;
  /** True while the home asks for news. */
  checking: boolean;
  disabled: boolean;
  onCheck: () => void;
  /** What else may be done, above the button. */
  children?: ReactNode;
}

/** Where an application with pickup points stands, if it is not being edited. */
export function PudoStatusCard({ application, checking, disabled, onCheck, children }: PudoStatusCardProps) {
  const { applicationId, status, submittedAt, decision, reviewNote } = application;
  const look = pudoApplicationStatus(status);
  const { label, tone } = statusInfo(status);
  const note = reviewNote || decision?.message;
  const isIn = status === 'APPROVED';
  return (
    <Card testID={`application-${applicationId}`}>
      <Stack gap={3}>
        <Row wrap>
          {look && <Icon name={look.icon} size={32} />}
          <ThemedText variant="heading">{look?.title ?? label}</ThemedText>
        </Row>
        <Badge tone={look?.tone ?? tone} testID="application-status">
          {label}
        </Badge>
        {look && <ThemedText>{look.description}</ThemedText>}
        {submittedAt && <ThemedText tone="muted">Sent {formatDate(submittedAt)}</ThemedText>}
        {decision?.reason && <ThemedText variant="label">{decision.reason.label}</ThemedText>}
        {note && <InlineAlert tone={isRejected(application) ? 'alert' : 'info'}>{note}</InlineAlert>}
        <LastOutcome application={application} />
        {children}
        <Button
          block
          size="lg"
          icon="refresh"
          variant={isIn ? 'primary' : 'secondary'}
          loading={checking}
          disabled={disabled}
          onPress={onCheck}
          testID="application-check"
        >
          {isIn ? 'Open Marevo' : 'Check status'}
        </Button>
      </Stack>
    </Card>
  );
}

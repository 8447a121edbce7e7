import type { PartnerApplication } from '../../account/onboarding/partnerApplication';
import { Badge } from '../../controls/cards/Badge';
import { ThemedText } from '../../controls/text/ThemedText';
import { Row } from '../../layout/Row';
import { Stack } from '../../layout/Stack';
import { statusInfo } from '../applicationTables';
import { applicationTitle } from './applicationTitle';

interface ApplicationHeadProps {
  application: PartnerApplication;
  title?: string;
}

/** What the application is for, and where it stands. */
export function ApplicationHead({ application, title = applicationTitle(application) }: ApplicationHeadProps) {
  const { label, tone, text } = statusInfo(application.status);
  return (
    <Stack gap={2}>
      <Row wrap gap={2} justify="space-between">
        <ThemedText variant="heading">{title}</ThemedText>
        <Badge tone={tone} testID="application-status">
          {label}
        </Badge>
      </Row>
      {text !== '' && <ThemedText tone="muted">{text}</ThemedText>}
    </Stack>
  );
}

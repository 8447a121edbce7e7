import { accountKitConfig } from '../../account/accountKitConfig';
import { appDisplayName } from '../../account/appDisplayName';
import type { PartnerApplication } from '../../account/onboarding/partnerApplication';
import { Button } from '../../controls/buttons/Button';
import { ThemedText } from '../../controls/text/ThemedText';
import { formatDate } from '../../format/formatDate';

interface SentApplicationProps {
  application: PartnerApplication;
  onCheck: () => void;
  checkLabel?: string;
}

/** The rest of the card of an application that waits for Marevo, or is decided. */
export function SentApplication({ application, onCheck, checkLabel = 'Check status' }: SentApplicationProps) {
  const { status, submittedAt } = application;
  return (
    <>
      {submittedAt && <ThemedText tone="muted">Submitted {formatDate(submittedAt)}</ThemedText>}
      <Button icon="refresh" variant="secondary" onPress={onCheck} testID="application-check">
        {status === 'APPROVED' ? `Open ${appDisplayName(accountKitConfig().app)}` : checkLabel}
      </Button>
    </>
  );
}

import { accountKitConfig } from '../../account/accountKitConfig';
import { appDisplayName } from '../../account/appDisplayName';
import type { PartnerApplication } from '../../account/onboarding/partnerApplication';
import { Button } from '../../controls/buttons/Button';
import { ThemedText } from '../../controls/text/ThemedText';
import { formatDate } from '../../format/formatDate';
import { useOneAction } from '../../writes/useOneAction';

interface SentApplicationProps {
  application: PartnerApplication;
  onCheck: () => unknown;
  checkLabel?: string;
}

/** The rest of the card of an application that waits for Marevo, or is decided. */
export function SentApplication({ application, onCheck, checkLabel = 'Check status' }: SentApplicationProps) {
  const { status, submittedAt } = application;
  const { busy, run } = useOneAction();
  return (
    <>
      {submittedAt && <ThemedText tone="muted">Submitted {formatDate(submittedAt)}</ThemedText>}
      <Button
        icon="refresh"
        variant="secondary"
        loading={busy}
        onPress={() => void run('check', async () => onCheck())}
        testID="application-check"
      >
        {status === 'APPROVED' ? `Open ${appDisplayName(accountKitConfig().app)}` : checkLabel}
      </Button>
    </>
  );
}

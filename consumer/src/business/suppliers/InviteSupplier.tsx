import { settings, share } from '@marevo/device';
import { AnswerAlert, Button } from '@marevo/ui';
import { useIsOpen, useOneAction } from '@marevo/ui/writes';
import { useState } from 'react';
import { captureSessionGuard } from '../../api/clientSession';

/** Sends a merchant who does not sell here yet the way to begin. */
export function InviteSupplier() {
  const isOpen = useIsOpen();
  const { run } = useOneAction();
  const [hasFailed, setFailed] = useState(false);
  const invite = async () => {
    const isSameSession = captureSessionGuard();
    setFailed(false);
    try {
      await share.text({
        message: `Join Marevo as a merchant to sell your goods on Marevo: ${settings.merchantsDownloadAddress}`,
      });
    } catch {
      if (isOpen() && isSameSession()) setFailed(true);
    }
  };
  return (
    <>
      <Button block variant="secondary" icon="send" onPress={() => void run('invite', invite)}>
        Invite a supplier
      </Button>
      {hasFailed && <AnswerAlert tone="alert">Could not share the invitation.</AnswerAlert>}
    </>
  );
}

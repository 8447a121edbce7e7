/*
 * Hands the device's sharing a fixed invitation text that ends with the merchants' download
 * address from the settings. `useOneAction` runs it, and a failure appears as an alert under the
 * button.
 */
import { settings, share } from '@marevo/device';
import { AnswerAlert, Button } from '@marevo/ui';
import { useOneAction } from '@marevo/ui/writes';

/** Sends a merchant who does not sell here yet the way to begin. */
export function InviteSupplier() {
  const { problem, run } = useOneAction(() => 'Could not share the invitation.');
  const invite = () =>
    share.text({
      message: `Join Marevo as a merchant to sell your goods on Marevo: ${settings.merchantsDownloadAddress}`,
    });
  return (
    <>
      <Button block variant="secondary" icon="send" onPress={() => void run('invite', invite)}>
        Invite a supplier
      </Button>
      {problem && <AnswerAlert tone="alert">{problem}</AnswerAlert>}
    </>
  );
}

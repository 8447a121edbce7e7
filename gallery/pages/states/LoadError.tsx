/*
 * Shows the load error for a lost connection, a refusal and a missing area, in full and compact,
 * with and without a retry. The retry does nothing, so each sample stays as it is.
 */
import { LoadError } from '@marevo/ui';
import { ApiError } from '@marevo/ui/client';
import { Sample } from '../../frame/Sample';

/**
 * The type and message that React Native's `fetch` gives when no answer comes.
 */
const offline = new TypeError('Network request failed');
const refused = new Error('Only the agent who opened this order may see it.');
/**
 * Status 409 stands for any conflict; the name passed along tells this one apart.
 */
const noArea = new ApiError(409, 'Choose your area.', { name: 'AreaSelectionRequiredError' });
const retry = () => undefined;

export function Page() {
  return (
    <>
      <Sample name="No answer">
        <LoadError error={offline} onRetry={retry} />
      </Sample>
      <Sample name="Trying again">
        <LoadError error={offline} onRetry={retry} retrying />
      </Sample>
      <Sample name="Refused, nothing to retry">
        <LoadError error={refused} title="Couldn't load the order" />
      </Sample>
      <Sample name="Compact">
        <LoadError compact error={refused} onRetry={retry} title="Couldn't load the order" />
      </Sample>
      <Sample name="Compact, trying again">
        <LoadError compact error={offline} onRetry={retry} retrying />
      </Sample>
      <Sample name="The server must know the area first">
        <LoadError error={noArea} onRetry={retry} />
      </Sample>
    </>
  );
}

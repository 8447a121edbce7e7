/*
 * Shows the panel that displays a PIN and the one that asks for it, each also with a refusal. Both
 * work through a function that returns a promise, so `refuse` fits either.
 */
import { Badge, EnterHandoverPin, ShowHandoverPin } from '@marevo/ui';
import { Sample } from '../../frame/Sample';

/**
 * Counts from the call, and `generate` calls it for each PIN, so every PIN gets its full time: 5
 * adds 5000 milliseconds.
 */
const inSeconds = (seconds: number) => new Date(Date.now() + seconds * 1000).toISOString();
const refuse = () => Promise.reject(new Error('This parcel is not with you yet.'));

export const Page = () => (
  <>
    <Sample name="A PIN for ten minutes">
      <ShowHandoverPin
        title="Take the parcel over"
        generate={async () => ({ pin: '4821', expires_at: inSeconds(600) })}
        testID="ten-minutes"
      />
    </Sample>
    <Sample name="A PIN for five seconds">
      <ShowHandoverPin
        title="Take the parcel over"
        generate={async () => ({ pin: '4821', expires_at: inSeconds(5) })}
      />
    </Sample>
    <Sample name="Refused">
      <ShowHandoverPin title="Take the parcel over" generate={refuse} />
    </Sample>
    <Sample name="Enter it">
      <EnterHandoverPin title="Hand the parcel over" confirm={async () => undefined} testID="enter">
        <Badge>2 parcels</Badge>
      </EnterHandoverPin>
    </Sample>
    <Sample name="Refused">
      <EnterHandoverPin title="Hand the parcel over" confirm={refuse} />
    </Sample>
  </>
);

/*
 * Shows the place picker with a slow search for the phone's position, with a search that fails,
 * with a place already chosen, and disabled. The searches are timers with a fixed result, so the
 * phone is never asked where it is. Only the first sample keeps what is chosen.
 */
import { settings } from '@marevo/device';
import { PlacePicker, type PlacePoint } from '@marevo/ui';
import { useState } from 'react';
import { Sample } from '../../frame/Sample';

const HERE = { latitude: 0.3326, longitude: 32.5686 };
const later = (milliseconds: number) => new Promise((resolve) => setTimeout(resolve, milliseconds));

async function findSlowly() {
  await later(1000);
  return HERE;
}

/**
 * The return type is written out because TypeScript would infer `Promise<void>` from a body that
 * only throws.
 */
async function fail(): Promise<PlacePoint> {
  await later(500);
  throw new Error('Location permission was denied.');
}

export function Page() {
  // The other samples drop their changes: the one with the long name, for example, stays at
  // `HERE`.
  const [place, setPlace] = useState<PlacePoint>();
  return (
    <>
      <Sample name="Own position or map">
        <PlacePicker token={settings.mapToken} value={place} onChange={setPlace} locate={findSlowly} />
      </Sample>
      <Sample name="For a customer, on an agent’s phone">
        <PlacePicker isForSomebodyElse token={settings.mapToken} onChange={() => undefined} locate={findSlowly} />
      </Sample>
      <Sample name="Chosen, with a long name">
        <PlacePicker
          token={settings.mapToken}
          value={HERE}
          onChange={() => undefined}
          locate={findSlowly}
          selectedLabel="Makerere University Main Gate, Bombo Road, Wandegeya, Kampala, Uganda"
        />
      </Sample>
      <Sample name="Without a map, and the phone can’t be found">
        <PlacePicker token="" onChange={() => undefined} locate={fail} currentLabel="I am here" />
      </Sample>
      <Sample name="Disabled">
        <PlacePicker disabled token={settings.mapToken} value={HERE} onChange={() => undefined} locate={findSlowly} />
      </Sample>
    </>
  );
}

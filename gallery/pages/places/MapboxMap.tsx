/*
 * Shows the map with a fixed place, with a mark that can be set, with a path between two markers,
 * and without a token. Only the second map changes state in `Page`.
 */
import { settings } from '@marevo/device';
import { MapboxMap, type PlacePoint } from '@marevo/ui';
import { useState } from 'react';
import { Sample } from '../../frame/Sample';

const WANDEGEYA = { latitude: 0.3326, longitude: 32.5686 };
const NTINDA = { latitude: 0.3541, longitude: 32.6122 };
/**
 * The first and last points are also the two markers, so the path begins at A and ends at B.
 */
const WAY = [WANDEGEYA, { latitude: 0.3391, longitude: 32.5814 }, { latitude: 0.3468, longitude: 32.5972 }, NTINDA];

export function Page() {
  // Undefined at first, so that map starts without a mark.
  const [place, setPlace] = useState<PlacePoint>();
  return (
    <>
      <Sample name="A place to look at">
        <MapboxMap token={settings.mapToken} value={WANDEGEYA} height={210} />
      </Sample>
      <Sample name="Takes a mark">
        <MapboxMap token={settings.mapToken} value={place} onChange={setPlace} />
      </Sample>
      <Sample name="Places and the way between them">
        <MapboxMap
          token={settings.mapToken}
          path={WAY}
          markers={[
            { key: 'shop', point: WANDEGEYA, title: 'Kasozi General Store', label: 'A' },
            { key: 'home', point: NTINDA, title: 'Home', label: 'B', color: '#b45309' },
          ]}
        />
      </Sample>
      <Sample name="Without a token">
        <MapboxMap token="" />
      </Sample>
    </>
  );
}

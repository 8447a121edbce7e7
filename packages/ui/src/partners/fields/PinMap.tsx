import { MapboxMap } from '../../places/map/MapboxMap';
import type { PlacePoint } from '../../places/placePoint';

interface PinMapProps {
  value?: PlacePoint;
  onChange: (point: PlacePoint) => void;
  testID?: string;
}

/** A map that takes a pin at once, without the questions of the place picker. */
export const PinMap = ({ value, onChange, testID = 'pin-map' }: PinMapProps) => (
  <MapboxMap
    value={value}
    onChange={onChange}
    accessibilityLabel="Map. Tap to place the pin at the store or facility."
    testID={testID}
  />
);

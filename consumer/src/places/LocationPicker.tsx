import { type PlaceCaptureMethod, PlacePicker } from '@marevo/ui';
import { useIsFocused } from '@react-navigation/native';
import type { LatLng, PlaceArea } from '../api/calls/mapping';
import { isAssistedCommerce } from '../api/clientSession';
import { isSamePoint } from './latLng';
import { locationProvider } from './locationProvider';
import { mapboxPublicToken } from './mapToken';
import { usePlacePreview } from './usePlacePreview';

interface LocationPickerProps {
  value?: LatLng;
  onChange: (point: LatLng) => void;
  /** The key of the map. */
  apiKey?: string;
  /** The name of the chosen place, once it is known. */
  onPreview?: (label?: string) => void;
  onCaptureMethod?: (method: PlaceCaptureMethod) => void;
  /** Told whether a mark stands on the map that the user has not taken. */
  onLooseMark?: (isLoose: boolean) => void;
  /** The area in which the chosen place lies. */
  onAreaHint?: (area?: PlaceArea) => void;
  disabled?: boolean;
}

/** Chooses where an order goes, and says what lies there. */
export function LocationPicker({
  value,
  onChange,
  apiKey = mapboxPublicToken,
  onPreview,
  onCaptureMethod,
  onLooseMark,
  onAreaHint,
  disabled,
}: LocationPickerProps) {
  const isInFront = useIsFocused();
  const { label, forget } = usePlacePreview(value, (preview) => {
    onPreview?.(preview?.label);
    if (preview) onAreaHint?.(preview.area);
  });
  return (
    <PlacePicker
      testID="location-use"
      value={value && { latitude: value.lat, longitude: value.lng }}
      locate={locationProvider.getClosePosition}
      isForSomebodyElse={isAssistedCommerce()}
      token={apiKey}
      disabled={disabled}
      covered={!isInFront}
      selectedLabel={label}
      onLooseMark={onLooseMark}
      onChange={({ latitude, longitude }, method) => {
        const point = { lat: latitude, lng: longitude };
        if (!isSamePoint(value, point)) forget();
        onCaptureMethod?.(method);
        onChange(point);
      }}
    />
  );
}

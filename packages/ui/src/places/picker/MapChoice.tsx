import { useEffect, useEffectEvent, useState } from 'react';
import { Button } from '../../controls/buttons/Button';
import { ThemedText } from '../../controls/text/ThemedText';
import { IntoView } from '../../layout/IntoView';
import { useBackCloses } from '../../layout/navigation/usePhoneBack';
import { Stack } from '../../layout/Stack';
import { MapboxMap } from '../map/MapboxMap';
import type { PlacePoint } from '../placePoint';

interface MapChoiceProps {
  /** The place chosen before. */
  value?: PlacePoint;
  token?: string;
  disabled: boolean;
  onMark: () => void;
  /** Told `true` when a place is marked, and `false` when the map closes, whether or not the mark was taken. */
  onLooseMark?: (isLoose: boolean) => void;
  onChoose: (point: PlacePoint) => void;
  /** Closes the map for the phone's way back. Left out while another screen stands in front. */
  onClose?: () => void;
  testID: string;
}

/** Marks a place on the map, and takes it when the user says that it is the right one. */
export function MapChoice({ value, token, disabled, onMark, onLooseMark, onChoose, onClose, testID }: MapChoiceProps) {
  const [marked, setMarked] = useState<PlacePoint>();
  const [isReady, setIsReady] = useState(false);
  useBackCloses(onClose);
  const mark = (point: PlacePoint) => {
    setMarked(point);
    onMark();
    onLooseMark?.(true);
  };
  const forgetMark = useEffectEvent(() => onLooseMark?.(false));
  useEffect(() => () => forgetMark(), []);
  const decision = (
    <Stack gap={3}>
      <ThemedText accessibilityLiveRegion="polite">{question(marked !== undefined, isReady)}</ThemedText>
      <Button
        block
        size="lg"
        icon="check"
        disabled={disabled || !marked || !isReady}
        onPress={() => marked && onChoose(marked)}
      >
        Use this place
      </Button>
    </Stack>
  );
  return (
    <Stack gap={3}>
      <ThemedText accessibilityRole="header" variant="heading">
        Where is the place?
      </ThemedText>
      <ThemedText>Tap your area to zoom in. When you see the right place, tap it.</ThemedText>
      <MapboxMap
        selectionMode
        requireMapImages
        height={320}
        value={marked ?? value}
        token={token}
        onChange={disabled ? undefined : mark}
        onReadyChange={setIsReady}
        accessibilityLabel="Tap the place on the map"
        testID={`${testID}-map`}
      />
      {marked ? <IntoView>{decision}</IntoView> : decision}
    </Stack>
  );
}

function question(isMarked: boolean, isReady: boolean): string {
  if (!isMarked) return 'Tap the map to mark the place.';
  return isReady ? 'Is the red mark in the right place?' : 'Show the marked place or tap another place.';
}

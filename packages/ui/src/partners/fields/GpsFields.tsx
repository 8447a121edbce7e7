import { useState } from 'react';
import { accountKitConfig } from '../../account/accountKitConfig';
import { Button } from '../../controls/buttons/Button';
import { Badge } from '../../controls/cards/Badge';
import { ThemedText } from '../../controls/text/ThemedText';
import { Stack } from '../../layout/Stack';
import { MARK_IS_LOOSE, PlacePicker } from '../../places/picker/PlacePicker';
import type { PlacePoint } from '../../places/placePoint';
import { storedPlace } from './storedPlace';
import { useUnadded } from './unadded';
import type { FormHold } from './useValues';

interface GpsFieldsProps extends FormHold {
  /** The word for the place, such as "restaurant". */
  what?: string;
  /** Plain words for who runs a pickup point. */
  plainPudo?: boolean;
  testID?: string;
}

/** Where a place is on the map. The user has to confirm each new pick. */
export function GpsFields({ values, set, what = 'merchant', plainPudo = false, testID = 'gps' }: GpsFieldsProps) {
  const place = storedPlace(values);
  const [isMarkLoose, setIsMarkLoose] = useState(false);
  useUnadded(isMarkLoose, MARK_IS_LOOSE);
  const pick = ({ latitude, longitude }: PlacePoint) => {
    set('latitude', rounded(latitude));
    set('longitude', rounded(longitude));
    set('locationConfirmed', false);
  };
  return (
    <Stack gap={3}>
      <ThemedText variant="heading">Where is your {plainPudo ? 'pickup point' : what}?</ThemedText>
      <PlacePicker
        value={place}
        onChange={pick}
        onLooseMark={setIsMarkLoose}
        locate={ownPosition()}
        currentLabel="I am here"
        testID={testID}
      />
      {place && values.locationConfirmed === true && (
        <Badge tone="healthy" icon="check-circle" testID={`${testID}-confirmed`}>
          Place confirmed
        </Badge>
      )}
      {place && values.locationConfirmed !== true && (
        <Button
          block
          size="lg"
          icon="check"
          waitsFor={isMarkLoose && MARK_IS_LOOSE}
          onPress={() => set('locationConfirmed', true)}
          testID={`${testID}-confirm`}
        >
          Yes, this is the place
        </Button>
      )}
    </Stack>
  );
}

/** To about ten centimetres. */
const rounded = (value: number) => Number(value.toFixed(6));

/** How the app finds the phone, if it can. */
function ownPosition() {
  const { currentLocation } = accountKitConfig();
  if (!currentLocation) return undefined;
  return async () => {
    const point = await currentLocation();
    if (!point) throw new Error('The phone has no position.');
    return point;
  };
}

import { useContext, useState } from 'react';
import { useWindowDimensions } from 'react-native';
import { Button } from '../../controls/buttons/Button';
import { ThemedText } from '../../controls/text/ThemedText';
import { AnswerAlert } from '../../layout/AnswerAlert';
import { IntoView } from '../../layout/IntoView';
import { Row } from '../../layout/Row';
import { Stack } from '../../layout/Stack';
import { LargeLettersContext } from '../../theme/ThemeProvider';
import { currentMapboxToken, publicMapboxToken } from '../map/mapToken';
import { type PlaceCaptureMethod, type PlacePoint, validPlacePoint } from '../placePoint';
import { MapChoice } from './MapChoice';
import { useOwnPosition } from './useOwnPosition';

/**
 * In a window lower than this, not all that belongs to the map has room: only its heading and the map itself come into
 * view.
 */
const ROOM_FOR_ALL = 780;
const HEADING_AND_MAP = 420;
/**
 * The height of two large buttons below each other. It stays once they are small, so that what stands below the picker
 * does not move under the finger.
 */
const TWO_BUTTONS = 116;

/** Why "Save" and the like wait: the user may take the red mark for the chosen place, which it is not. */
export const MARK_IS_LOOSE = 'Is the red mark on the map right? Tap "Use this place", or "Cancel map".';

interface PlacePickerProps {
  value?: PlacePoint;
  onChange: (point: PlacePoint, method: PlaceCaptureMethod) => void;
  /**
   * Told whether a mark stands on the map that the user has not taken. While it does, nothing may be sent to `value`.
   */
  onLooseMark?: (isLoose: boolean) => void;
  /** Finds the phone. Without it, a place is chosen on the map alone. */
  locate?: () => Promise<PlacePoint>;
  /** The place is for a customer, and the phone is an agent's: its position is no likelier than a place on the map. */
  isForSomebodyElse?: boolean;
  /** The token of this map alone, in place of the app's. */
  token?: string;
  disabled?: boolean;
  /** Another screen stands in front of this one. */
  covered?: boolean;
  testID?: string;
  /** On the button for the phone's own position. */
  currentLabel?: string;
  /** Names the chosen place. */
  selectedLabel?: string;
}

/** Takes a place from the phone's own position or from the map. */
export function PlacePicker({
  value,
  onChange,
  onLooseMark,
  locate,
  isForSomebodyElse = false,
  token,
  disabled = false,
  covered = false,
  testID = 'place-picker',
  currentLabel = 'Use my location',
  selectedLabel,
}: PlacePickerProps) {
  const { height } = useWindowDimensions();
  const isLarge = useContext(LargeLettersContext);
  const [isMapOpen, setIsMapOpen] = useState(false);
  /** How often a place was taken from the map. The page is shorter once the map has gone: the choice comes back into view. */
  const [mapChoices, setMapChoices] = useState(0);
  const hasMap = (token === undefined ? currentMapboxToken() : publicMapboxToken(token)) !== '';
  const choose = (point: PlacePoint, method: PlaceCaptureMethod) => {
    if (disabled || !validPlacePoint(point)) return;
    position.drop();
    setIsMapOpen(false);
    onChange(point, method);
  };
  const isChosen = validPlacePoint(value);
  /** If a place was chosen before, the buttons are small from the beginning. */
  const [beginsLarge] = useState(!isChosen);
  const position = useOwnPosition({ locate, disabled, onFound: (point) => choose(point, 'GPS') });
  const turnMap = () => {
    position.drop();
    setIsMapOpen(!isMapOpen);
  };

  return (
    <IntoView on={mapChoices}>
      <Stack gap={3} style={beginsLarge && locate && hasMap && { minHeight: TWO_BUTTONS }}>
        {isChosen && (
          <ThemedText accessibilityLiveRegion="polite" style={{ fontWeight: '600' }}>
            {selectedLabel?.trim() || 'Place selected'}
          </ThemedText>
        )}
        {/* The same row before and after the choice, so that a button that is still looking for the phone stays the
            same one. */}
        <Row wrap evenButtons={isChosen && !isLarge} gap={isChosen ? 2 : 3}>
          {locate && (
            <Button
              block={!isChosen}
              size={isChosen ? 'sm' : 'lg'}
              icon="location"
              variant={isChosen || isForSomebodyElse ? 'secondary' : 'primary'}
              loading={position.locating}
              disabled={disabled}
              testID={`${testID}-current`}
              onPress={() => void position.find()}
            >
              {currentLabel}
            </Button>
          )}
          {hasMap ? (
            <Button
              block={!isChosen}
              size={isChosen ? 'sm' : 'lg'}
              icon="map"
              variant="secondary"
              disabled={disabled}
              testID={`${testID}-map-toggle`}
              onPress={turnMap}
            >
              {isMapOpen ? 'Cancel map' : 'Choose on map'}
            </Button>
          ) : (
            <ThemedText tone="muted" style={{ width: '100%' }}>
              Map not available.{locate ? ' Use your location instead.' : ''}
            </ThemedText>
          )}
        </Row>
        {isMapOpen && hasMap && (
          <IntoView reach={height < ROOM_FOR_ALL ? HEADING_AND_MAP : undefined}>
            <MapChoice
              value={value}
              token={token}
              disabled={disabled}
              onMark={position.drop}
              onLooseMark={onLooseMark}
              onChoose={(point) => {
                setMapChoices(mapChoices + 1);
                choose(point, 'PIN_DROP');
              }}
              onClose={covered ? undefined : turnMap}
              testID={testID}
            />
          </IntoView>
        )}
        {position.failed && (
          <AnswerAlert tone="warning">
            {hasMap
              ? 'Could not find you. Try again or choose on map.'
              : 'Could not find you. Turn on location and try again.'}
          </AnswerAlert>
        )}
      </Stack>
    </IntoView>
  );
}

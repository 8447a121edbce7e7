import { StyleSheet } from 'react-native';
import { Button } from '../../controls/buttons/Button';
import { Row } from '../../layout/Row';
import { MAX_ZOOM, MIN_ZOOM } from './mapView';

interface MapControlsProps {
  zoom: number;
  /** Moves the map by so many of its widths to the right, and of its heights down. */
  onMove: (right: number, down: number) => void;
  onZoom: (steps: 1 | -1) => void;
  large: boolean;
  testID: string;
}

const STEP = 0.35;
const DIRECTIONS = [
  { sign: '←', word: 'west', right: -STEP, down: 0 },
  { sign: '→', word: 'east', right: STEP, down: 0 },
  { sign: '↑', word: 'north', right: 0, down: -STEP },
  { sign: '↓', word: 'south', right: 0, down: STEP },
];
const ZOOMS = [
  { sign: '+', name: 'Zoom in', id: 'zoom-in', steps: 1, end: MAX_ZOOM },
  { sign: '−', name: 'Zoom out', id: 'zoom-out', steps: -1, end: MIN_ZOOM },
] as const;

/** Moves and zooms the map without a gesture. */
export function MapControls({ zoom, onMove, onZoom, large, testID }: MapControlsProps) {
  const gap = large ? 1 : 2;
  return (
    // Six large buttons stand side by side on a small phone. Inside a card, both buttons for the zoom move to the next
    // line.
    <Row wrap gap={gap} justify={large ? 'center' : 'flex-start'}>
      <Row gap={gap}>
        {DIRECTIONS.map(({ sign, word, right, down }) => (
          <Button
            key={word}
            size="sm"
            variant="secondary"
            accessibilityLabel={`Move map ${word}`}
            testID={`${testID}-pan-${word}`}
            onPress={() => onMove(right, down)}
            style={large && styles.largePan}
          >
            {sign}
          </Button>
        ))}
      </Row>
      <Row gap={gap}>
        {ZOOMS.map(({ sign, name, id, steps, end }) => (
          <Button
            key={id}
            size="sm"
            variant="secondary"
            accessibilityLabel={name}
            testID={`${testID}-${id}`}
            disabled={(end - zoom) * steps <= 0}
            onPress={() => onZoom(steps)}
            style={large && styles.largeZoom}
          >
            {sign}
          </Button>
        ))}
      </Row>
    </Row>
  );
}

const styles = StyleSheet.create({
  largePan: { minWidth: 48, minHeight: 48 },
  largeZoom: { minWidth: 56, minHeight: 48 },
});

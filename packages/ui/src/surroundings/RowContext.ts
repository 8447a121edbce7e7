import { createContext } from 'react';
import type { ViewStyle } from 'react-native';

export interface PlaceInRow {
  /**
   * The style of controls that keep to the start of a column, so that it does not stretch them: badges, steppers and
   * buttons.
   */
  control?: ViewStyle;
  /** Added for buttons. */
  button?: ViewStyle;
  /** Added for buttons in full colour. */
  filledButton?: ViewStyle;
  /** In a row: draws a line above all that stands in it. `false` keeps the room for one. */
  showAbove?: (line: string | false | undefined) => void;
}

/** How a row, or a stack, places the controls that align themselves. */
export const RowContext = createContext<PlaceInRow>({});

export const IN_A_STACK: PlaceInRow = {};

/**
 * Centres controls in a row, where they would otherwise keep to the top. Unlike `alignSelf`, it centres nothing inside
 * a column that stands in a row.
 */
export const IN_ONE_LINE: PlaceInRow = { control: { marginVertical: 'auto' } };

/** Beside a labelled field, a button stands level with the field. */
export const AT_THE_END: PlaceInRow = { control: { marginTop: 'auto' } };

/** For a row that wraps, where the phone ignores margins that are "auto". */
export const IN_LINES: PlaceInRow = { control: { alignSelf: 'center' } };

export const EVEN_IN_A_STACK: PlaceInRow = { button: { alignSelf: 'stretch' } };

/** Two buttons share a line: each takes a little less than half, which leaves the gap between them. */
export const EVEN_IN_LINES: PlaceInRow = {
  ...IN_LINES,
  button: { alignSelf: 'stretch', flexGrow: 1, flexBasis: '46%' },
  filledButton: { flexBasis: '100%' },
};

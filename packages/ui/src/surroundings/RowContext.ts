import { createContext } from 'react';
import type { ViewStyle } from 'react-native';

export interface PlaceInRow {
  /** For controls that keep to the start of a column, so that it does not stretch them: badges, steppers and buttons. */
  control?: ViewStyle;
  /** For buttons besides. */
  button?: ViewStyle;
  /** And for those in full colour. */
  filledButton?: ViewStyle;
  /** In a row: draws a line above all that stands in it. `false` keeps the room for one. */
  showAbove?: (line: string | false | undefined) => void;
}

/** How a row, or a stack, places the controls that align themselves. */
export const RowContext = createContext<PlaceInRow>({});

export const IN_A_STACK: PlaceInRow = {};

/** In a row they would keep to the top. Centres nothing inside a column that stands in a row, unlike `alignSelf`. */
export const IN_ONE_LINE: PlaceInRow = { control: { marginVertical: 'auto' } };

/** Beside a labelled field, a button stands level with the field. */
export const AT_THE_END: PlaceInRow = { control: { marginTop: 'auto' } };

/** The phone ignores such margins in a row that wraps. */
export const IN_LINES: PlaceInRow = { control: { alignSelf: 'center' } };

export const EVEN_IN_A_STACK: PlaceInRow = { button: { alignSelf: 'stretch' } };

/** A little less than half, for the gap between two. */
export const EVEN_IN_LINES: PlaceInRow = {
  ...IN_LINES,
  button: { alignSelf: 'stretch', flexGrow: 1, flexBasis: '46%' },
  filledButton: { flexBasis: '100%' },
};

import { createContext } from 'react';
import type { ViewStyle } from 'react-native';

/**
 * How a row places the controls that align themselves, such as badges and buttons: they keep to the start of a column
 * so that it does not stretch them, and would keep to the top of a row.
 */
export const RowContext = createContext<ViewStyle | undefined>(undefined);

/** Centres nothing inside a column that stands in a row, unlike `alignSelf`. */
export const IN_ONE_LINE: ViewStyle = { marginVertical: 'auto' };

/** Beside a labelled field, a button stands level with the field. */
export const AT_THE_END: ViewStyle = { marginTop: 'auto' };

/** The phone ignores such margins in a row that wraps. */
export const IN_LINES: ViewStyle = { alignSelf: 'center' };

import { createContext } from 'react';

/** True inside a cell of a grid: a card there fills its cell instead of setting its own width. */
export const GridCellContext = createContext(false);

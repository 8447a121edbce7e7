import { IntoView } from '@marevo/ui';
import { Fragment, useState } from 'react';

/** For a list that its user adds to: what was just added comes into view. */
export function useNewRows() {
  const [before, setBefore] = useState<readonly string[]>();
  return {
    /** Something has arrived. With the ids of all that stood there before. */
    noteAdded: setBefore,
    /** What a row stands in; it needs the row's key. */
    placeOf: (id: string) => (before && !before.includes(id) ? IntoView : Fragment),
  };
}

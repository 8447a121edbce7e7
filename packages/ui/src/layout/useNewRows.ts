import { Fragment, useState } from 'react';
import { IntoView } from './IntoView';

/** For a list that its user adds to: what was just added comes into view, and nothing that others add later. */
export function useNewRows(ids: readonly string[] = []) {
  const [before, setBefore] = useState<readonly string[]>();
  const [added, setAdded] = useState<readonly string[]>([]);
  const found = before && ids.find((id) => !before.includes(id));
  if (found !== undefined) {
    setBefore(undefined);
    setAdded([...added, found]);
  }
  return {
    /**
     * Call it when something has arrived. Take it along from the tap that sent this: it then knows which rows stood
     * there before.
     */
    noteAdded: () => setBefore(ids),
    /** The component to put around a row. It needs the row's key. */
    placeOf: (id: string) => (added.includes(id) ? IntoView : Fragment),
  };
}

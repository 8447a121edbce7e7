import { createContext, Fragment, type ReactNode, useState, useSyncExternalStore } from 'react';
import { ViewStore } from '../../writes/ViewStore';

interface Layers {
  layers: readonly { id: string; layer: ReactNode }[];
}

class LayerStore extends ViewStore<Layers> {
  put(id: string, layer: ReactNode): void {
    const { layers } = this.view;
    const isThere = layers.some((one) => one.id === id);
    const next = { id, layer };
    this.show({ layers: isThere ? layers.map((one) => (one.id === id ? next : one)) : [...layers, next] });
  }

  remove(id: string): void {
    this.show({ layers: this.view.layers.filter((one) => one.id !== id) });
  }
}

export const DialogsBesideContext = createContext<LayerStore | null>(null);

/**
 * Draws the dialogs of a list's rows beside the list. The keyboard of a dialog makes the list smaller; Android then
 * takes rows out of the window, and would take a dialog with its row.
 */
export function DialogsBeside({ children }: { children: ReactNode }) {
  const [store] = useState(() => new LayerStore({ layers: [] }));
  return (
    <>
      <DialogsBesideContext value={store}>{children}</DialogsBesideContext>
      <LayersOf store={store} />
    </>
  );
}

function LayersOf({ store }: { store: LayerStore }) {
  const { layers } = useSyncExternalStore(store.subscribe, store.getView);
  return layers.map(({ id, layer }) => <Fragment key={id}>{layer}</Fragment>);
}

import { ViewStore } from './ViewStore';

class Store extends ViewStore<{ failure?: string }> {
  readonly seen: string[] = [];
  tell = (change: { failure?: string }) => this.show(change);
  replace = (failure: string) => {
    this.view = { failure };
    this.show({});
  };
  protected override onShown = () => void this.seen.push('shown');
  protected override onHidden = () => void this.seen.push('hidden');
}

it('takes nobody for a reader who merely watches, and tells both of what is new', () => {
  const store = new Store({});
  const [watcher, reader] = [jest.fn(), jest.fn()];
  const unwatch = store.watch(watcher);
  expect(store.seen).toEqual([]);
  const close = store.subscribe(reader);
  store.tell({ failure: undefined });
  expect(watcher).not.toHaveBeenCalled();
  store.tell({ failure: 'Refused.' });
  store.tell({ failure: 'Refused.' });
  store.replace('Not sent.');
  expect([watcher, reader].map(({ mock }) => mock.calls.length)).toEqual([2, 2]);
  close();
  expect(store.seen).toEqual(['shown', 'hidden']);
  unwatch();
  store.tell({ failure: 'Too late.' });
  expect([watcher, reader].map(({ mock }) => mock.calls.length)).toEqual([2, 2]);
});

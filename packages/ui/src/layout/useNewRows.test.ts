import { act, renderHook } from '@testing-library/react-native';
import { IntoView } from './IntoView';
import { useNewRows } from './useNewRows';

it('brings into view what its user adds, and nothing that others add later', () => {
  const { result, rerender } = renderHook(useNewRows, { initialProps: ['old'] });
  const comeIntoView = (ids: string[]) => {
    rerender(ids);
    return ids.filter((id) => result.current.placeOf(id) === IntoView);
  };
  const atTheTap = result.current;
  expect(comeIntoView(['own', 'old'])).toEqual([]);
  act(atTheTap.noteAdded);
  expect(comeIntoView(['own', 'old'])).toEqual(['own']);
  expect(comeIntoView(['theirs', 'own', 'old'])).toEqual(['own']);
  act(result.current.noteAdded);
  // The first one is not drawn anew: something may be typed in it.
  expect(comeIntoView(['second', 'theirs', 'own', 'old'])).toEqual(['second', 'own']);
});

import { act, renderHook } from '@testing-library/react-native';
import { beginAssistedCommerce } from '../api/clientSession';
import { useUnsentWords } from './useUnsentWords';

it('keeps unsent words for the same agent with the same customer', () => {
  const wordsOf = (account: string, typed?: string) => {
    const end = beginAssistedCommerce('token', { assistanceId: 'context', account });
    const { result, unmount } = renderHook(() => useUnsentWords('c2c:t1'));
    if (typed) act(() => result.current[1](typed));
    const [words] = result.current;
    unmount();
    end();
    return words;
  };
  wordsOf('agent:m1:buyer', 'Is it still there?');
  expect(wordsOf('agent:m1:seller')).toBe('');
  expect(wordsOf('agent:m2:buyer')).toBe('');
  expect(wordsOf('agent:m1:buyer')).toBe('Is it still there?');
});

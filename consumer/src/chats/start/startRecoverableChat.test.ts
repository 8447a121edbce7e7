import { answers, resetDevice } from '@marevo/device/testing';
import { captureSessionGuard, setAuthToken } from '../../api/clientSession';
import { createChatStartAttempt, startRecoverableChat } from './startRecoverableChat';

const begin = (freshId: string, start = async (id: string) => id) =>
  startRecoverableChat({ kind: 'SUPPORT', freshId, isSameSession: captureSessionGuard(), start });
const lost = async () => {
  throw new Error('No connection');
};

beforeEach(() => {
  resetDevice();
  setAuthToken('t1', 'c1');
});

it('keeps the id of a start whose answer was lost, until one succeeds', async () => {
  await expect(begin('a', lost)).rejects.toThrow('No connection');
  expect(await begin('b')).toBe('a');
  expect(await begin('c')).toBe('c');
});

it('keeps nothing on the phone while an agent shops', async () => {
  setAuthToken('t1', null);
  expect(await begin('a')).toBe('a');
  expect([answers.secureItems.size, answers.storedItems.size]).toEqual([0, 0]);
});

it('starts one chat at a time, and none for another customer', async () => {
  const first = begin('a');
  await expect(begin('b')).rejects.toThrow('Your chat is opening. Try again shortly.');
  expect(await first).toBe('a');

  const late = begin('d');
  setAuthToken('t2', 'c2');
  await expect(late).rejects.toThrow('Account changed. Open Chats again.');
});

it('names a repeated try of one screen the same', () => {
  const ids = ['a', 'b'];
  const attempt = createChatStartAttempt(() => ids.shift() ?? '');
  expect([attempt.begin('SUPPORT'), attempt.begin('AI')]).toEqual(['a', null]);
  attempt.finish('SUPPORT', false);
  expect(attempt.begin('SUPPORT')).toBe('a');
  attempt.finish('SUPPORT', true);
  expect(attempt.begin('SUPPORT')).toBe('b');
});

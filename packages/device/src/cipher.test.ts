import aes from 'expo-crypto/build/aes/ExpoCryptoAES';
import { cipher } from './cipher';
import { cipher as fakeCipher } from './testing';

const bytes = (text: string) => new Uint8Array(Buffer.from(text));

it('opens what it sealed, with the same key and extra data only', async () => {
  const key = await cipher.generateKey();
  const sealed = await cipher.seal(key, bytes('Kawa 🍵'), bytes('cart'));
  expect(Buffer.from(sealed, 'base64')).toHaveLength(12 + bytes('Kawa 🍵').length + 16);

  const sameKey = await cipher.importKey(await cipher.exportKey(key));
  expect(Buffer.from(await cipher.open(sameKey, sealed, bytes('cart'))).toString()).toBe('Kawa 🍵');

  await expect(cipher.open(key, sealed, bytes('orders'))).rejects.toThrow();
  await expect(cipher.open(await cipher.generateKey(), sealed, bytes('cart'))).rejects.toThrow();
  await expect(cipher.open(key, `${sealed.slice(0, 20)}AAAA${sealed.slice(24)}`, bytes('cart'))).rejects.toThrow();
});

it('cuts off what old phones append to an opened text', async () => {
  const key = await cipher.generateKey();
  const sealed = await cipher.seal(key, bytes('rice'), bytes('cart'));
  const decrypt = aes.decryptAsync.bind(aes);
  jest
    .spyOn(aes, 'decryptAsync')
    .mockImplementationOnce(async (...args) => Uint8Array.from([...(await decrypt(...args)), ...new Uint8Array(16)]));
  expect(await cipher.open(key, sealed, bytes('cart'))).toEqual(bytes('rice'));
});

it('takes nothing but a 256-bit key', async () => {
  await expect(cipher.importKey('00'.repeat(16))).rejects.toThrow('Not an AES-256 key.');
  await expect(cipher.importKey('zz'.repeat(32))).rejects.toThrow('Not an AES-256 key.');
});

it('is what component tests get', async () => {
  const hex = 'a1'.repeat(32);
  const sealed = await fakeCipher.seal(await fakeCipher.importKey(hex), bytes('rice'), bytes('cart'));
  expect(await cipher.open(await cipher.importKey(hex), sealed, bytes('cart'))).toEqual(bytes('rice'));
});

import { useEffect, useEffectEvent } from 'react';
import { scopedKey } from '../../offline/storage/offlineStorage';
import { dropCode, findCode, type KeptCode, keepCode } from './keptCode';

const signedIn = () => scopedKey('sent_code', '');

/**
 * Remembers that the signed-in user has asked for a code. When they come back from their e-mails, they can still enter
 * it, even if the phone has ended the app meanwhile. `name` tells what the code is for.
 */
export function useKeptCode<Facts>(name: string, onFound: (code: KeptCode<Facts>) => void) {
  const account = signedIn();
  const take = useEffectEvent(onFound);
  useEffect(() => {
    let isOpen = true;
    void findCode<Facts>(account, name).then((code) => isOpen && code && take(code));
    return () => {
      isOpen = false;
    };
  }, [account, name]);
  return {
    keep: (facts: Facts, sentAt = Date.now()) => {
      // An answer may come after a sign-out.
      if (signedIn() === account) void keepCode({ account, name, sentAt, facts });
    },
    drop: () => void dropCode(account, name),
  };
}

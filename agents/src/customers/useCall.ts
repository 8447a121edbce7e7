import { links } from '@marevo/device';
import { useState } from 'react';
import { isDiallable } from '../shared/isDiallable';

/** Calls a customer by the phone's own app. There is no `call` for a number that can't be dialled as it stands. */
export function useCall(phone: string) {
  const [isFailed, setIsFailed] = useState(false);
  const call = () => {
    setIsFailed(false);
    links.dial(phone).catch(() => setIsFailed(true));
  };
  return {
    call: isDiallable(phone) ? call : undefined,
    problem: isFailed ? 'Could not open phone. Dial the number above.' : undefined,
  };
}

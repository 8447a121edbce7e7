import { useEffect, useState } from 'react';
import { serverNow } from '../../../network/serverClock';
import { isPast } from '../isPast';
import { useServerClock } from '../useServerClock';

interface ReceiverPin {
  pin: string;
  expiresAt?: string | null;
}

interface Rules {
  guided: boolean;
  counter: boolean;
  online: boolean;
}

/** The PIN that the receiver reads out. At a counter it must not stay on a screen that others may see. */
export function useReceiverPin({ guided, counter, online }: Rules) {
  const [held, hold] = useState<ReceiverPin>();
  const expiresAt = held?.expiresAt;
  const now = useServerClock(guided && expiresAt != null);

  useEffect(() => {
    if (!counter || !held) return;
    if (!online) {
      hold(undefined);
      return;
    }
    if (held.expiresAt == null) return;
    const timer = setTimeout(() => hold(undefined), Math.max(0, Date.parse(held.expiresAt) - serverNow()));
    return () => clearTimeout(timer);
  }, [counter, online, held]);

  return {
    held,
    hold,
    drop: () => hold(undefined),
    isExpired: guided && held !== undefined && isPast(expiresAt, now),
  };
}

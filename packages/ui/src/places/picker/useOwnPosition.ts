import { withTimeLimit } from '@marevo/device';
import { useEffect, useEffectEvent, useRef, useState } from 'react';
import { type PlacePoint, validPlacePoint } from '../placePoint';

/** Nobody waits longer for a phone that finds no satellites. */
const TIME_LIMIT_MS = 20_000;

interface OwnPosition {
  locate?: () => Promise<PlacePoint>;
  disabled: boolean;
  onFound: (point: PlacePoint) => void;
}

/** Looks for the phone's position. Whatever the user does meanwhile counts more than an answer still on its way. */
export function useOwnPosition({ locate, disabled, onFound }: OwnPosition) {
  const [state, setState] = useState<'idle' | 'locating' | 'failed'>('idle');
  const newest = useRef(0);
  const found = useEffectEvent(onFound);

  const drop = () => {
    newest.current += 1;
    setState('idle');
  };

  useEffect(() => {
    if (disabled) newest.current += 1;
    if (disabled) setState((now) => (now === 'locating' ? 'idle' : now));
    return () => {
      newest.current += 1;
    };
  }, [disabled]);

  const settle = useEffectEvent((point: PlacePoint | undefined) => {
    if (!validPlacePoint(point)) return setState('failed');
    found(point);
  });

  const find = async () => {
    if (!locate || disabled || state === 'locating') return;
    newest.current += 1;
    const request = newest.current;
    setState('locating');
    const point = await withTimeLimit(locate, TIME_LIMIT_MS).catch(() => undefined);
    if (newest.current === request) settle(point);
  };

  return { locating: state === 'locating', failed: state === 'failed', find, drop };
}

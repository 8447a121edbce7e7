import { useEffect, useState } from 'react';
import { type AuthChallenge, setAuthChallengeHandler } from './authChallenge';

export interface OpenChallenge {
  /** A new one for each challenge. */
  id: number;
  challenge: AuthChallenge;
  finish: (answered: boolean) => void;
}

/** Serves the server's challenges while its component is there, one at a time: a new one ends the one before. */
export function useOpenChallenge(): OpenChallenge | undefined {
  const [open, setOpen] = useState<OpenChallenge>();

  useEffect(() => {
    let id = 0;
    let finishLast = (_answered: boolean) => {};
    setAuthChallengeHandler((challenge) => {
      finishLast(false);
      return new Promise((resolve) => {
        const finish = (answered: boolean) => {
          resolve(answered);
          setOpen((current) => (current?.finish === finish ? undefined : current));
        };
        finishLast = finish;
        setOpen({ id: ++id, challenge, finish });
      });
    });
    return () => {
      setAuthChallengeHandler(null);
      finishLast(false);
    };
  }, []);

  return open;
}

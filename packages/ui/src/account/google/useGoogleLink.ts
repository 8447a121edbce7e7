import { useEffect, useEffectEvent, useState } from 'react';
import type { DeviceDescription } from '../accountKitConfig';
import type { AppKey } from '../appKey';
import { beginGoogle, type GooglePost } from './beginGoogle';
import { type GoogleLinkMessage, LINK_CANCELLED, LINK_EXPIRED, linkedMessage } from './googleLinkTexts';
import { googlePlatformSupported } from './googlePlatformSupported';
import { googleProblem } from './googleProblem';
import { useGoogleReturn } from './useGoogleReturn';
import { useLinkStep } from './useLinkStep';

interface LinkedAccount {
  /** Linking can be offered here. */
  available: boolean;
  linked: boolean;
  /** The Google account as the server writes it. */
  destination?: string | null;
}

export interface GoogleLinkState extends LinkedAccount {
  /** Nothing is known yet. */
  loading: boolean;
  busy: boolean;
  message?: GoogleLinkMessage;
  link: () => void;
}

type LinkAnswer = { status: 'LINKED'; destination?: string | null } | { status: 'CANCELLED' };

const UNKNOWN: LinkedAccount = { available: false, linked: false };

/** Whether Google opens the signed-in account, and the way to link it. */
export function useGoogleLink(
  app: AppKey,
  post: GooglePost,
  get: <Answer>(path: string) => Promise<Answer>,
  device?: () => DeviceDescription,
): GoogleLinkState {
  const [account, setAccount] = useState<LinkedAccount>();
  const [message, setMessage] = useState<GoogleLinkMessage>();
  const { busy, isAt, moveTo } = useLinkStep();

  const read = () => get<LinkedAccount>('/security/google');
  const readFirst = useEffectEvent(read);
  useEffect(() => {
    readFirst().then(setAccount, () => setAccount(UNKNOWN));
  }, []);

  const start = async () => {
    if (!isAt(undefined)) return;
    moveTo('starting');
    setMessage(undefined);
    try {
      await beginGoogle(post, app, 'LINK');
      if (isAt('starting')) moveTo('away');
    } catch (error) {
      setMessage({ tone: 'alert', text: googleProblem(error) });
      moveTo(undefined);
    }
  };

  const finish = async (finishToken: string, returnCode: string) => {
    moveTo('finishing');
    const body = { finishToken, returnCode, device: device?.() };
    let outcome = LINK_CANCELLED;
    try {
      const answer = await post<LinkAnswer>('/security/google/finish', body);
      if (answer.status === 'LINKED') {
        outcome = linkedMessage(answer.destination);
        setAccount({ available: true, linked: true, destination: answer.destination });
      }
    } catch (error) {
      outcome = { tone: 'alert', text: googleProblem(error) };
    }
    // If this read fails, the screen keeps what it knows, and still shows the outcome.
    const now = await read().catch(() => undefined);
    if (now) setAccount(now);
    const linkedAllTheSame = outcome.tone === 'alert' && now?.linked;
    setMessage(linkedAllTheSame ? linkedMessage(now.destination) : outcome);
    moveTo(undefined);
  };

  useGoogleReturn(
    app,
    'LINK',
    (finishToken, returnCode) => void finish(finishToken, returnCode),
    (reason) => {
      if (reason === 'expired') setMessage(LINK_EXPIRED);
      moveTo(undefined);
    },
  );

  const known = account ?? UNKNOWN;
  return {
    ...known,
    available: googlePlatformSupported() && known.available,
    loading: !account,
    busy,
    message,
    link: () => void start(),
  };
}

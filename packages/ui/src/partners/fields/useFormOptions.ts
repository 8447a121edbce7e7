import { useCallback, useEffect, useRef, useState } from 'react';
import { messageOf } from '../../account/messageOf';
import type { ApplicationFormOptions } from '../../account/onboarding/applicationFormOptions';
import { readFormOptions } from '../../account/onboarding/readFormOptions';

interface Loaded {
  options: ApplicationFormOptions | null;
  error: string | null;
}

const NOTHING: Loaded = { options: null, error: null };

/** Loads what a form offers to choose from: once when it opens, and again on each `retry`. */
export function useFormOptions(load: () => Promise<ApplicationFormOptions>) {
  const [loaded, setLoaded] = useState(NOTHING);
  const loader = useRef(load);
  loader.current = load;
  const newest = useRef(0);

  const retry = useCallback(() => {
    newest.current += 1;
    const request = newest.current;
    const show = (answer: Partial<Loaded>) => {
      if (newest.current === request) setLoaded({ ...NOTHING, ...answer });
    };
    setLoaded(NOTHING);
    loader.current().then(
      (options) => show({ options: readFormOptions(options) }),
      (error: unknown) => show({ error: messageOf(error) }),
    );
  }, []);

  useEffect(() => {
    retry();
    return () => {
      newest.current += 1;
    };
  }, [retry]);

  return { ...loaded, retry };
}

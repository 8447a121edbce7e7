import { useCallback, useState } from 'react';

/** Unsent texts by conversation. They live as long as the app runs and are never written to the device. */
const drafts = new Map<string, string>();

/** The unsent text kept under `key`, which names the conversation, and a setter for it. */
export function useChatDraft(key: string): [draft: string, setDraft: (text: string) => void] {
  const [shown, setShown] = useState(() => ({ key, text: drafts.get(key) ?? '' }));
  const current = shown.key === key ? shown : { key, text: drafts.get(key) ?? '' };
  if (current !== shown) setShown(current);

  const setDraft = useCallback(
    (text: string) => {
      if (text) drafts.set(key, text);
      else drafts.delete(key);
      setShown({ key, text });
    },
    [key],
  );
  return [current.text, setDraft];
}

/** @public */
export const PENDING_SOCIAL_LINK_TTL = 7 * 24 * 60 * 60_000;

/** @public */
export interface PendingSocialLink {
  url: string;
  /** When the link arrived, in ms. */
  at: number;
}

interface KeyValueStore {
  getItem: (key: string) => Promise<string | null | undefined>;
  setItem: (key: string, text: string) => Promise<unknown>;
  removeItem: (key: string) => Promise<unknown>;
}

/** @public */
export interface PendingSocialLinkStore {
  remember: (link: PendingSocialLink) => Promise<void>;
  restore: () => Promise<PendingSocialLink | null>;
  /** Keeps a newer link that was stored meanwhile. */
  forget: (link: PendingSocialLink) => Promise<void>;
}

/** @public */
export function pendingSocialLinkValid({ at }: Pick<PendingSocialLink, 'at'>, now = Date.now()): boolean {
  return Number.isFinite(at) && at <= now && now - at < PENDING_SOCIAL_LINK_TTL;
}

/**
 * Keeps the latest link that opened the app, until the app can follow it. Operations run one after another, and a
 * storage that fails counts as an empty one.
 * @public
 */
export function createPendingSocialLinkStore(
  storage: KeyValueStore,
  key: string,
  isAccepted: (url: string) => boolean,
  clock: () => number = Date.now,
): PendingSocialLinkStore {
  let last: Promise<unknown> = Promise.resolve();
  const inTurn = <Answer>(work: () => Promise<Answer>, failed: Answer): Promise<Answer> => {
    const answer = last.then(work).catch(() => failed);
    last = answer;
    return answer;
  };

  const usable = (link: Partial<PendingSocialLink> | undefined): PendingSocialLink | null => {
    const { url, at } = link ?? {};
    if (typeof url !== 'string' || typeof at !== 'number') return null;
    return isAccepted(url) && pendingSocialLinkValid({ at }, clock()) ? { url, at } : null;
  };

  return {
    remember: (link) =>
      inTurn(async () => {
        if (usable(link)) await storage.setItem(key, JSON.stringify(link));
      }, undefined),

    restore: () =>
      inTurn(async () => {
        const text = await storage.getItem(key);
        const link = usable(parse(text));
        if (!link && typeof text === 'string') await storage.removeItem(key);
        return link;
      }, null),

    forget: ({ url, at }) =>
      inTurn(async () => {
        const stored = parse(await storage.getItem(key));
        if (stored?.url === url && stored.at === at) await storage.removeItem(key);
      }, undefined),
  };
}

function parse(text: string | null | undefined): Partial<PendingSocialLink> | undefined {
  try {
    return JSON.parse(text || 'null') ?? undefined;
  } catch {
    return undefined;
  }
}

import { type DeepLinkObjectType, isDeepLinkObjectType } from './deepLinkObjectTypes';

interface DeepLinkScreen {
  screen: string;
  params?: Record<string, unknown>;
}

/** For each object type that an app can show, the screen for one object. */
export type DeepLinkScreens = Partial<Record<DeepLinkObjectType, (id: string) => DeepLinkScreen | null | undefined>>;

export type DeepLinkResolution =
  | ({ kind: 'screen' } & DeepLinkScreen)
  /** `fallback` is for when the conversation can't be opened. */
  | { kind: 'conversation'; type: DeepLinkObjectType; id: string; fallback: DeepLinkScreen };

interface DeepLink {
  type?: unknown;
  id?: unknown;
  /** "conversation" asks for a conversation about the object. */
  mode?: unknown;
}

/** What to open for a link, which may hold anything. */
export function resolveDeepLink(
  { type, id, mode }: DeepLink,
  screens: DeepLinkScreens,
  conversationTypes: readonly DeepLinkObjectType[],
  fallbackScreen: string,
): DeepLinkResolution {
  if (!isDeepLinkObjectType(type) || typeof id !== 'string' || id === '') {
    return { kind: 'screen', screen: fallbackScreen };
  }
  const found = screens[type]?.(id) ?? { screen: fallbackScreen };
  if (mode === 'conversation' && conversationTypes.includes(type)) {
    return { kind: 'conversation', type, id, fallback: found };
  }
  return { kind: 'screen', ...found };
}

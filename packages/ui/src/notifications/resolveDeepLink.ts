import { type DeepLinkObjectType, isDeepLinkObjectType } from './deepLinkObjectTypes';

interface DeepLinkScreen {
  screen: string;
  params?: object;
}

/**
 * For each object type that an app can show, the screen for one object. `Screen` is the type of the app's own screens.
 */
export type DeepLinkScreens<Screen extends DeepLinkScreen> = Partial<
  Record<DeepLinkObjectType, (id: string) => Screen | null | undefined>
>;

export type DeepLinkResolution<Screen extends DeepLinkScreen> =
  | ({ kind: 'screen' } & Screen)
  /** `fallback` is for when the conversation can't be opened. */
  | { kind: 'conversation'; type: DeepLinkObjectType; id: string; fallback: Screen };

interface DeepLink {
  type?: unknown;
  id?: unknown;
  /** "conversation" asks for a conversation about the object. */
  mode?: unknown;
}

/** What to open for a link, which may hold anything. */
export function resolveDeepLink<Screen extends DeepLinkScreen>(
  { type, id, mode }: DeepLink,
  screens: DeepLinkScreens<Screen>,
  conversationTypes: readonly DeepLinkObjectType[],
  /** A screen that opens without parameters. */
  fallbackScreen: Screen['screen'],
): DeepLinkResolution<Screen> {
  const fallback = { screen: fallbackScreen } as Screen;
  if (!isDeepLinkObjectType(type) || typeof id !== 'string' || id === '') return { kind: 'screen', ...fallback };
  const found = screens[type]?.(id) ?? fallback;
  if (mode === 'conversation' && conversationTypes.includes(type)) {
    return { kind: 'conversation', type, id, fallback: found };
  }
  return { kind: 'screen', ...found };
}

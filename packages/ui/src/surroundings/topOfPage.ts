import { createContext, useContext, useLayoutEffect, useState, useSyncExternalStore } from 'react';
import type { NativeScrollEvent } from 'react-native';

/** How many points a page has to move before it counts as scrolled. */
const SCROLLED = 8;

interface OpenPage {
  isScrolled: boolean;
}

/** The last one is in front. The pages below it stay open, too. */
const openPages: OpenPage[] = [];
const readers = new Set<() => void>();

const tellReaders = () => {
  for (const tell of readers) tell();
};

/** The page around a control. After a quick swipe it may go on moving below the next page, which is not scrolled by that. */
export const OpenPageContext = createContext<OpenPage | undefined>(undefined);

/** For the frame of a page, which gives the answer to all in it as `OpenPageContext`. */
export function useOpenPage(): OpenPage {
  const [page] = useState<OpenPage>(() => ({ isScrolled: false }));
  useLayoutEffect(() => {
    openPages.push(page);
    tellReaders();
    return () => {
      openPages.splice(openPages.indexOf(page), 1);
      tellReaders();
    };
  }, [page]);
  return page;
}

/** The `onScroll` for the view or list that a page scrolls in. */
export function useNotedScroll() {
  const page = useContext(OpenPageContext);
  return ({ nativeEvent }: { nativeEvent: Pick<NativeScrollEvent, 'contentOffset'> }) => {
    if (!page || page.isScrolled || nativeEvent.contentOffset.y < SCROLLED) return;
    page.isScrolled = true;
    tellReaders();
  };
}

/** Whether the page in front was ever scrolled. The component that asks is drawn again only when that changes. */
export const useIsPageScrolled = (): boolean =>
  useSyncExternalStore(subscribe, () => openPages.at(-1)?.isScrolled ?? false);

function subscribe(reader: () => void) {
  readers.add(reader);
  return () => void readers.delete(reader);
}

import { useSafeInsets } from '@marevo/ui';
import { createContext, type ReactNode, useCallback, useContext, useEffect, useId, useState } from 'react';
import { View } from 'react-native';

type Notices = Readonly<Record<string, ReactNode>>;

const PageNoticeContext = createContext<((id: string, notice?: ReactNode) => void) | undefined>(undefined);

/** Holds a page, and below it the first of its notices. */
export function PageNoticeFrame({ children }: { children: ReactNode }) {
  const { bottom } = useSafeInsets();
  const [notices, setNotices] = useState<Notices>({});
  const show = useCallback(
    (id: string, notice?: ReactNode) =>
      setNotices((all) => {
        if (notice) return { ...all, [id]: notice };
        const { [id]: _, ...others } = all;
        return others;
      }),
    [],
  );
  const [notice] = Object.values(notices);
  return (
    <PageNoticeContext value={show}>
      {children}
      {notice && <View style={{ paddingBottom: bottom }}>{notice}</View>}
    </PageNoticeContext>
  );
}

/**
 * Says something about the page that no tap has asked for, such as that it could not be read again. Below the page,
 * this pushes no button away, and the user sees it wherever they have scrolled.
 */
export function PageNotice({ children }: { children: ReactNode }) {
  const id = useId();
  const show = useContext(PageNoticeContext);
  useEffect(() => show?.(id, children), [show, id, children]);
  useEffect(() => () => show?.(id), [show, id]);
  return show ? null : children;
}

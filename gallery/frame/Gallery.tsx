/*
 * Shows the list of pages or one page, as the address says. The address is the source of truth: a
 * choice is written there first and then read back into the state, and the browser's back and
 * forward buttons end in the same read. Page code is loaded only when its name is chosen.
 */
import { loadAppFonts } from '@marevo/device';
import { LARGE_LETTERS, LargeLettersContext, pudoPartnersTheme, ThemeProvider } from '@marevo/ui';
import { useEffect, useState } from 'react';
import { readAddress, THEMES, writeAddress } from './address';
import { PageFrame } from './PageFrame';
import { PageList } from './PageList';
import { type GalleryPage, loadPage, PAGE_NAMES } from './pages';
import { titleOfWay } from './StartHere';
import { scaleTexts } from './scaleTexts';

loadAppFonts();

/**
 * Read once at load, before an effect below replaces the title.
 */
const GALLERY_TITLE = document.title;

export function Gallery() {
  const [{ page, theme, textScale }, setAddress] = useState(readAddress);
  const [shown, setShown] = useState<GalleryPage>();

  useEffect(() => {
    // The browser reports back and forward here, but not addresses written by script, which is why
    // `go` sets the state itself.
    const follow = () => setAddress(readAddress());
    window.addEventListener('popstate', follow);
    return () => window.removeEventListener('popstate', follow);
  }, []);

  useEffect(() => {
    // Cleared when the page changes, so a slow load of the former page can't replace the newer
    // one.
    let current = true;
    setShown(undefined);
    document.title = titleOfWay() ?? GALLERY_TITLE;
    if (PAGE_NAMES.includes(page)) void loadPage(page).then((loaded) => current && setShown(loaded));
    return () => {
      current = false;
    };
  }, [page]);

  // At scale 1 nothing is changed; otherwise React runs what `scaleTexts` returns as the cleanup
  // before the next scale.
  useEffect(() => (textScale === 1 ? undefined : scaleTexts(textScale)), [textScale]);

  const go = (change: Parameters<typeof writeAddress>[0]) => {
    writeAddress(change);
    setAddress(readAddress());
  };

  return (
    <LargeLettersContext value={textScale >= LARGE_LETTERS}>
      <ThemeProvider theme={THEMES[theme] ?? pudoPartnersTheme}>
        {!page && <PageList names={PAGE_NAMES} onOpen={(name) => go({ page: name })} />}
        {shown?.bare && <shown.Page />}
        {shown && !shown.bare && (
          <PageFrame name={page} theme={theme} onTheme={(name) => go({ theme: name })} onBack={() => go({ page: '' })}>
            <shown.Page />
          </PageFrame>
        )}
      </ThemeProvider>
    </LargeLettersContext>
  );
}

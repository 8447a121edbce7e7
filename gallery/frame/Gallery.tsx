import { loadAppFonts } from '@marevo/device';
import { pudoPartnersTheme, ThemeProvider } from '@marevo/ui';
import { useEffect, useState } from 'react';
import { readAddress, THEMES, writeAddress } from './address';
import { PageFrame } from './PageFrame';
import { PageList } from './PageList';
import { PAGES } from './pages';
import { scaleTexts } from './scaleTexts';

loadAppFonts();

export function Gallery() {
  const [address, setAddress] = useState(readAddress);
  const { page, theme, textScale } = address;

  useEffect(() => {
    const follow = () => setAddress(readAddress());
    window.addEventListener('popstate', follow);
    return () => window.removeEventListener('popstate', follow);
  }, []);

  useEffect(() => (textScale === 1 ? undefined : scaleTexts(textScale)), [textScale]);

  const go = (change: Parameters<typeof writeAddress>[0]) => {
    writeAddress(change);
    setAddress(readAddress());
  };

  const shown = PAGES[page];
  return (
    <ThemeProvider theme={THEMES[theme] ?? pudoPartnersTheme}>
      {shown ? (
        <PageFrame
          key={page}
          page={shown}
          theme={theme}
          onTheme={(name) => go({ theme: name })}
          onBack={() => go({ page: '' })}
        />
      ) : (
        <PageList pages={PAGES} onOpen={(name) => go({ page: name })} />
      )}
    </ThemeProvider>
  );
}

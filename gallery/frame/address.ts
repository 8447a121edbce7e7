import {
  customerTheme,
  deliveryPartnersTheme,
  merchantsTheme,
  operationsTheme,
  pudoPartnersTheme,
  type Theme,
} from '@marevo/ui';

export const THEMES: Record<string, Theme> = {
  pudoPartnersTheme,
  customerTheme,
  merchantsTheme,
  operationsTheme,
  deliveryPartnersTheme,
};

/** What the address asks for, as in `?page=Button&theme=customerTheme&textScale=1.3`. */
export function readAddress() {
  const query = new URLSearchParams(window.location.search);
  return {
    page: query.get('page') ?? '',
    theme: query.get('theme') ?? 'pudoPartnersTheme',
    textScale: Number(query.get('textScale')) || 1,
  };
}

function changed(change: Record<string, string>): string {
  const query = new URLSearchParams(window.location.search);
  for (const [key, value] of Object.entries(change)) query.set(key, value);
  return `?${query}`;
}

export const writeAddress = (change: { page?: string; theme?: string }) =>
  window.history.pushState(null, '', changed(change));

/** Notes what is chosen on a page, for when it is loaded again. It adds no step for the browser's Back. */
export const noteInAddress = (change: Record<string, string>) =>
  window.history.replaceState(window.history.state, '', changed(change));

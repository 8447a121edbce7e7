import type * as phone from './googleReturnLinks';

// In a browser Google's page leads back to the page that the user came from, marked as a return.
const MARK = 'google-auth';

function pageWithoutReturn(): URL {
  const page = new URL(window.location.href);
  for (const name of [MARK, 'marevo_google_code', 'error']) page.searchParams.delete(name);
  return page;
}

export const googleReturnUri: typeof phone.googleReturnUri = () => {
  const page = pageWithoutReturn();
  page.hash = '';
  page.searchParams.set(MARK, '1');
  return page.href;
};

export const openGooglePage: typeof phone.openGooglePage = async (address) => window.location.assign(address);

export const watchReturnLinks: typeof phone.watchReturnLinks = (_app, report) => {
  const link = window.location.href;
  if (new URL(link).searchParams.has(MARK)) {
    // Otherwise a reload would count as a second return.
    window.history.replaceState(window.history.state, '', pageWithoutReturn());
    report(link);
  }
  return () => undefined;
};

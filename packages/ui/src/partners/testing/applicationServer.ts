import { configureAccountKit } from '../../account/accountKitConfig';
import type { AppKey } from '../../account/appKey';
import type { FormValues, PartnerApplication } from '../../account/onboarding/partnerApplication';
import { NetworkUnavailableError } from '../../network/networkErrors';
import { formOptions, partnerApplication } from './partnerRecords';

type Body = Record<string, unknown> & { data: FormValues };

const refusal = (status: number, message: string) => Object.assign(new Error(message), { status, body: null });

const tidy = (value: unknown): unknown => (typeof value === 'string' ? value.trim() : value);

/**
 * Stands in for the platform API with one application. It gives new places their keys, refuses what was made on an old
 * version, and refuses to take an application without a name.
 */
export function applicationServer(fields: Partial<PartnerApplication> = {}, app: AppKey = 'MERCHANT') {
  let application = partnerApplication(fields);
  const sent: string[] = [];
  let lost = 0;
  let silent = false;
  let isRefusing = false;

  const change = (news: Partial<PartnerApplication>) => {
    application = { ...application, version: application.version + 1, ...news };
  };
  const savedPlace = (place: FormValues, index: number) => ({ key: `place-${index + 1}`, ...place });

  const steps: Record<string, (body: Body) => void> = {
    '': ({ data, expectedVersion }) => {
      if (expectedVersion !== application.version) throw refusal(409, 'This was changed meanwhile.');
      const tidied = Object.fromEntries(Object.entries(data).map(([name, value]) => [name, tidy(value)]));
      for (const list of ['merchants', 'facilities']) {
        const places = tidied[list];
        if (Array.isArray(places)) tidied[list] = places.map(savedPlace);
      }
      change({ data: tidied });
    },
    '/documents': ({ kind }) => {
      const document = { documentId: `document-${application.version}`, kind: String(kind), reviewStatus: 'PENDING' };
      change({ documents: [...application.documents, document] });
    },
    '/submit': () => {
      if (!Object.keys(application.data).some((name) => /name$/i.test(name)))
        throw refusal(400, 'Still needed: a name.');
      change({ status: 'SUBMITTED' });
    },
    '/payout-accounts': () => {
      const known = application.payoutAccounts ?? [];
      change({ payoutAccounts: [...known, { id: `payout-${known.length + 1}`, accountType: 'MOBILE_MONEY' }] });
    },
  };

  const request = async (path: string, { method = 'GET', body }: { method?: string; body?: unknown } = {}) => {
    const step = path.split(`/applications/${application.applicationId}`)[1];
    if (method === 'GET') {
      if (silent) throw new NetworkUnavailableError();
      if (path.includes('/options')) return formOptions();
      return [application];
    }
    if (isRefusing) {
      isRefusing = false;
      throw refusal(503, 'Not now.');
    }
    sent.push(`${method} ${step}`);
    steps[step ?? '']?.(body as Body);
    if (lost > 0) {
      lost -= 1;
      throw new NetworkUnavailableError(undefined, true);
    }
    return application;
  };
  configureAccountKit({ app, request, device: () => ({ label: 'Test', platform: 'android' }) });

  return {
    /** The application as the server holds it now. */
    current: () => application,
    /** The writes that arrived, such as "PATCH " and "POST /submit". */
    sent,
    /** Does the next writes, and loses their answers. */
    loseAnswers: (count = 1) => {
      lost = count;
    },
    /** Refuses the next write, and changes nothing. */
    refuse: () => {
      isRefusing = true;
    },
    /** Reads find no connection. */
    silence: (isSilent = true) => {
      silent = isSilent;
    },
    /** Somebody else changes the application. */
    change,
  };
}

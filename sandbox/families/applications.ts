import { newId } from '../records/newId';
import { applicationsIn, type PartnerApplication, partnerApplication } from '../records/partnerApplication';
import { CITIES, COUNTRIES, WARDS } from '../records/places';
import type { Call, Family, SignedIn } from '../server/Family';
import { record, text } from '../server/fields';
import { Refusal } from '../server/Refusal';
import { newPayoutAccount } from '../services/newPayoutAccount';
import { checkCode, sendCode } from '../services/oneTimeCode';
import { phoneNumber } from '../services/phoneNumber';
import { checkVersion } from '../services/version';

const KINDS: Record<string, string[]> = {
  MERCHANT: ['MERCHANT', 'MERCHANT_COMPANY'],
  RIDER: ['RIDER', 'DELIVERY_COMPANY'],
  PARTNER_ORG_USER: ['PUDO_OPERATOR', 'PUDO_COMPANY', 'PARTNER_ORGANIZATION'],
  OPERATOR: ['OPERATOR'],
};

const mine = ({ world }: Call, { account }: SignedIn) => applicationsIn(world).get(account.id) ?? [];

function find(call: Call, who: SignedIn): PartnerApplication {
  const found = mine(call, who).find(({ applicationId }) => applicationId === call.params.id);
  if (!found) throw new Refusal(404, 'This application does not exist.');
  return found;
}

function missingFields({ requiredDocuments, documents, agreements }: PartnerApplication): string[] {
  const uploaded = documents.map(({ kind }) => kind);
  return [
    ...requiredDocuments
      .filter(({ kind, optional }) => !optional && !uploaded.includes(kind))
      .map(({ label }) => label),
    ...agreements.filter(({ accepted }) => !accepted).map(({ title }) => title),
  ];
}

/** A route that changes an application which the applicant may still edit, and answers it whole. */
function change(edit: (application: PartnerApplication, call: Call, who: SignedIn) => void) {
  return (call: Call, who: SignedIn) => {
    const application = find(call, who);
    if (!['DRAFT', 'MORE_INFORMATION_REQUIRED'].includes(application.status)) {
      throw new Refusal(409, 'This application is with Marevo and cannot be changed now.');
    }
    edit(application, call, who);
    application.version += 1;
    application.missingFields = missingFields(application);
    return application;
  };
}

function submit(application: PartnerApplication, { world }: Call): void {
  const missing = missingFields(application);
  if (missing.length > 0) throw new Refusal(400, `Still needed: ${missing.join(', ')}.`);
  application.status = 'SUBMITTED';
  application.submittedAt = world.timeIn(0);
}

/** The decision on a refused application names what its applicant may do next. */
function afterRefusal(step: string, act: (application: PartnerApplication) => void) {
  return (call: Call, who: SignedIn) => {
    const application = find(call, who);
    if (application.decision?.nextStep !== step) throw new Refusal(409, 'This is not possible for this application.');
    act(application);
    application.version += 1;
  };
}

const contactPurpose = ({ params, body }: Call) =>
  JSON.stringify([params.id, text(body.value), body.merchantKey, body.facilityKey]);

export const family: Family = {
  base: '/auth/marevo/applications',
  signedIn: {
    'GET /': (call, who) => mine(call, who).filter(({ kind }) => KINDS[call.query.app ?? '']?.includes(kind)),
    'GET /options': () => ({ countries: COUNTRIES, cities: CITIES, wards: WARDS }),
    'POST /': (call, who) => {
      const kind = text(call.body.kind).toUpperCase();
      if (!Object.values(KINDS).flat().includes(kind)) throw new Refusal(400, 'Choose what to apply for.');
      const { phoneNumber: phone, email } = who.account;
      const started = partnerApplication({
        kind,
        data: record(call.body.data),
        accountPhone: phone ?? undefined,
        accountEmail: email,
      });
      applicationsIn(call.world).set(who.account.id, [...mine(call, who), started]);
      return started;
    },
    'PATCH /:id': change((application, { body }) => {
      checkVersion(application, body.expectedVersion);
      application.data = record(body.data);
    }),

    'POST /:id/documents': change((application, { body }) => {
      const wanted = application.requiredDocuments.find(({ kind }) => kind === body.kind);
      if (!wanted || !text(body.dataBase64)) throw new Refusal(400, 'Choose a photo of the document.');
      const { kind, label } = wanted;
      application.documents.push({ documentId: newId('document'), kind, label, reviewStatus: 'PENDING' });
    }),
    'POST /:id/agreements/accept': change((application, { world, body }) => {
      const agreement = application.agreements.find(({ kind }) => kind === body.kind);
      if (!agreement || agreement.version !== body.version)
        throw new Refusal(409, 'There is a newer wording. Read it first.');
      Object.assign(agreement, { accepted: true, acceptedAt: world.timeIn(0) });
    }),
    'POST /:id/submit': change(submit),

    'POST /:id/checklist/respond': (call, who) => void find(call, who),
    'POST /:id/resubmit': afterRefusal('RESUBMIT', (application) => {
      application.status = 'SUBMITTED';
      application.decision = undefined;
    }),
    'POST /:id/appeal': afterRefusal('APPEAL', ({ decision }) => {
      if (decision) decision.nextStep = 'APPEAL_UNDER_REVIEW';
    }),

    'POST /:id/contacts/send-code': (call, who) => {
      find(call, who);
      return sendCode(call.world, contactPurpose(call), { channel: 'EMAIL', to: text(call.body.value) });
    },
    'POST /:id/contacts/verify': change((application, call) => {
      const value = text(call.body.value);
      if (call.body.channel === 'WHATSAPP') {
        application.contacts.whatsapp = value ? { value: phoneNumber(value, 'value'), verified: false } : null;
        return;
      }
      checkCode(call.world, contactPurpose(call), call.body.code);
      application.contacts.email = { value, verified: true };
    }),
    'POST /:id/payout-accounts': change((application, { body }) => {
      application.payoutAccounts.push(newPayoutAccount(body));
    }),
    'DELETE /:id/payout-accounts/:account': change((application, { params }) => {
      application.payoutAccounts = application.payoutAccounts.filter(({ id }) => id !== params.account);
    }),
  },
};

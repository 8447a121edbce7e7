import { newId } from '../records/newId';
import { applicationsIn, noDetails, type PartnerApplication } from '../records/partnerApplication';
import { formOptions } from '../samples/partnerOptions';
import type { Call, Family, SignedIn } from '../server/Family';
import { record, text } from '../server/fields';
import { Refusal } from '../server/Refusal';
import { newPayoutAccount } from '../services/newPayoutAccount';
import { applicationNeeds, missingOf } from '../services/partners/applicationNeeds';
import { applicationView } from '../services/partners/applicationView';
import { sendContactCode, storeContact } from '../services/partners/partnerContacts';
import { PARTNER_KINDS, papersOf } from '../services/partners/partnerKinds';
import { savedValues } from '../services/partners/savedValues';
import { startApplication } from '../services/partners/startApplication';
import { checkVersion } from '../services/version';

const mine = ({ world }: Call, { account }: SignedIn) => applicationsIn(world).get(account.id) ?? [];

function find(call: Call, who: SignedIn): PartnerApplication {
  const found = mine(call, who).find(({ applicationId }) => applicationId === call.params.id);
  if (!found) throw new Refusal(404, 'This application does not exist.');
  return found;
}

/** A route that changes an application which the applicant may still edit, and returns the whole application. */
function change(edit: (application: PartnerApplication, call: Call) => void) {
  return (call: Call, who: SignedIn) => {
    const application = find(call, who);
    if (!['DRAFT', 'MORE_INFORMATION_REQUIRED'].includes(application.status)) {
      throw new Refusal(409, 'This application is with Marevo and cannot be changed now.');
    }
    edit(application, call);
    application.version += 1;
    return applicationView(application);
  };
}

const MOST_NAMED = 8;

function submit(application: PartnerApplication, { world }: Call): void {
  const missing = missingOf(applicationNeeds(application));
  const others = missing.length > MOST_NAMED ? ` and ${missing.length - MOST_NAMED} more` : '';
  if (missing.length > 0) {
    throw new Refusal(400, `Still needed: ${missing.slice(0, MOST_NAMED).join(', ')}${others}.`);
  }
  Object.assign(application, {
    status: 'SUBMITTED',
    submittedAt: world.timeIn(0),
    questions: {},
    reviewNote: undefined,
  });
}

/** A route for the one step that a refusal allows the applicant: the decision names it. */
function afterRefusal(step: string, act: (application: PartnerApplication) => void) {
  return (call: Call, who: SignedIn) => {
    const application = find(call, who);
    if (application.decision?.nextStep !== step) throw new Refusal(409, 'This is not possible for this application.');
    act(application);
    application.version += 1;
  };
}

/** The contacts and accounts of the partner, or of the place that the call names. */
function detailsOf(application: PartnerApplication, { merchantKey, facilityKey }: Call['body']) {
  const key = text(merchantKey ?? facilityKey);
  if (!key) return application;
  const details = application.places[key] ?? noDetails();
  application.places[key] = details;
  return details;
}

const ownerOf = ({ params, body }: Call) => JSON.stringify([params.id, body.merchantKey, body.facilityKey]);

export const family: Family = {
  base: '/auth/marevo/applications',
  signedIn: {
    'GET /': (call, who) =>
      mine(call, who)
        .filter(({ kind }) => PARTNER_KINDS.get(kind)?.app === call.query.app)
        .map(applicationView),
    'GET /options': ({ query }) => formOptions(query.merchantRegistration === '1'),
    'POST /': (call, who) => {
      const data = record(call.body.data);
      const started = startApplication(who.account, text(call.body.kind).toUpperCase(), { data });
      applicationsIn(call.world).set(who.account.id, [...mine(call, who), started]);
      return applicationView(started);
    },
    'PATCH /:id': change((application, { body }) => {
      checkVersion(application, body.expectedVersion);
      application.data = savedValues(application.kind, record(body.data));
      application.requiredDocuments = papersOf(application.kind, application.data);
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
      Object.assign(application, { status: 'MORE_INFORMATION_REQUIRED', decision: undefined });
    }),
    'POST /:id/appeal': afterRefusal('APPEAL', ({ decision }) => {
      if (decision) decision.nextStep = 'APPEAL_UNDER_REVIEW';
    }),

    'POST /:id/contacts/send-code': (call, who) => {
      find(call, who);
      return sendContactCode(call, ownerOf(call));
    },
    'POST /:id/contacts/verify': change((application, call) => {
      storeContact(call, ownerOf(call), detailsOf(application, call.body).contacts);
    }),
    'POST /:id/payout-accounts': change((application, { body }) => {
      detailsOf(application, body).payoutAccounts.push(newPayoutAccount(body));
    }),
    'DELETE /:id/payout-accounts/:account': change((application, { params }) => {
      for (const details of [application, ...Object.values(application.places)]) {
        details.payoutAccounts = details.payoutAccounts.filter(({ id }) => id !== params.account);
      }
    }),
  },
};

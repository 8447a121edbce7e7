/*
 * Gives the office's verdict on applications of partners and can alter one as if from elsewhere.
 * The lists of the accounts are flattened to pairs, a table of decisions changes the application
 * in place, and an approval then admits the account to the app for that kind.
 */
import { applicationsIn, type PartnerApplication } from '../records/partnerApplication';
import type { OpenRoutes } from '../server/Family';
import { record, text } from '../server/fields';
import { Refusal } from '../server/Refusal';
import type { World } from '../server/World';
import { admitPartner, PARTNER_KINDS } from '../services/partners/partnerKinds';
import { accountOf } from '../services/signIn';

/**
 * The account id travels with the application, because admission needs the account. The order is
 * that of the accounts, then of their lists, so at(-1) is the last application of the last
 * account.
 */
const all = (world: World) =>
  [...applicationsIn(world)].flatMap(([accountId, mine]) => mine.map((application) => ({ accountId, application })));

/**
 * A rejected application waits again while its appeal is under review.
 */
const isWaiting = ({ status, decision }: PartnerApplication) =>
  status === 'SUBMITTED' || status === 'UNDER_REVIEW' || decision?.nextStep === 'APPEAL_UNDER_REVIEW';

interface Verdict {
  note: string;
  body: Record<string, unknown>;
}

const DECISIONS: Record<string, (application: PartnerApplication, verdict: Verdict) => void> = {
  // UNDER_REVIEW still counts as waiting, so a later call can decide the same application.
  REVIEW: (application) => {
    application.status = 'UNDER_REVIEW';
  },
  APPROVE: (application) => {
    // The undefined values clear what an earlier return or rejection left behind.
    Object.assign(application, { status: 'APPROVED', decision: undefined, reviewNote: undefined });
  },
  RETURN: (application, { note, body }) => {
    // Of several documents of this kind the last is marked. If none fits, only the application
    // itself goes back.
    const refused = application.documents.filter(({ kind }) => kind === body.document).at(-1);
    if (refused) Object.assign(refused, { reviewStatus: 'REJECTED', reviewReason: note });
    const about = text(body.item);
    // Earlier questions are replaced. With the item "address" and the note "Too short", questions
    // becomes { address: 'Too short' }.
    Object.assign(application, {
      status: 'MORE_INFORMATION_REQUIRED',
      reviewNote: note,
      questions: about ? { [about]: note } : {},
      decision: undefined,
    });
  },
  REJECT: (application, { note, body }) => {
    const decision = {
      reason: { label: 'Details could not be confirmed' },
      message: note,
      nextStep: text(body.nextStep) || 'NONE',
    };
    Object.assign(application, { status: 'REJECTED', reviewNote: note, decision });
  },
};

export const levers: OpenRoutes = {
  // The office's verdict on what a partner sent.
  'POST /decide-partner-application': ({ world, body }) => {
    const decision = text(body.decision) || 'APPROVE';
    const decide = DECISIONS[decision];
    if (!decide) throw new Refusal(400, `A decision is one of ${Object.keys(DECISIONS).join(', ')}.`);
    const waiting = all(world).filter(({ application }) => isWaiting(application));
    const found = waiting.filter(({ application }) => !body.kind || application.kind === body.kind).at(-1);
    if (!found) throw new Refusal(404, 'No application waits for a decision.');
    const { application, accountId } = found;
    decide(application, { note: text(body.note) || 'Please check the details that you gave.', body });
    application.version += 1;
    const app = PARTNER_KINDS.get(application.kind)?.app;
    // This has to follow decide, which sets the status that is tested here. A kind without an app
    // is approved but admits nobody.
    if (app && application.status === 'APPROVED') admitPartner(accountOf(world, accountId), app);
  },

  // The applicant changes the application on another phone.
  'POST /change-partner-application': ({ world, body }) => {
    // The empty object keeps the destructuring from throwing when there are no applications, so
    // the 404 below is reached.
    const { application } = all(world).at(-1) ?? {};
    if (!application) throw new Refusal(404, 'There is no application.');
    // Named fields are overwritten and the others stay.
    Object.assign(application.data, record(body.data));
    application.version += 1;
  },
};

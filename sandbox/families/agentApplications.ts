import { type AgentApplication, agentApplication, agentApplicationsIn } from '../records/agentApplication';
import { commerceAgentsIn } from '../records/commerceAgent';
import type { Call, Family, SignedIn } from '../server/Family';
import { record, text } from '../server/fields';
import { Refusal } from '../server/Refusal';
import { invitationCode } from '../services/invitationCode';
import { phoneNumber } from '../services/phoneNumber';
import { checkVersion } from '../services/version';

const NEEDED: Record<string, string> = {
  representativeName: 'Authorized representative',
  contactPhone: 'Contact phone',
  legalName: 'Registered business name',
  businessAddress: 'Where the business is',
  agreementVersion: 'Partnership agreement reference',
  cityId: 'City',
};

/** The caller's application, unless it is with Marevo. */
function editable({ world }: Call, { account }: SignedIn, workspace: AgentApplication['workspace']) {
  const found = agentApplicationsIn(world).find((one) => one.accountId === account.id && one.workspace === workspace);
  if (found && ['SUBMITTED', 'APPROVED'].includes(found.status)) {
    throw new Refusal(409, 'Your application is with Marevo and cannot be changed now.');
  }
  return found;
}

function start({ world }: Call, { account }: SignedIn, workspace: AgentApplication['workspace']): AgentApplication {
  const started = agentApplication({ accountId: account.id, workspace, version: 0 });
  agentApplicationsIn(world).push(started);
  return started;
}

function change(application: AgentApplication, fields: Partial<AgentApplication>) {
  Object.assign(application, fields, { version: application.version + 1 });
  const { accountId, ...view } = application;
  return view;
}

function checkComplete({ details }: AgentApplication): void {
  const missing = Object.entries(NEEDED).flatMap(([name, label]) => (text(details[name]) ? [] : [label]));
  if (missing.length > 0) throw new Refusal(400, `Still needed: ${missing.join(', ')}.`);
  phoneNumber(text(details.contactPhone), 'contactPhone');
  const wards = details.wardIds;
  if (!Array.isArray(wards) || wards.length === 0) throw new Refusal(400, 'Select one or more wards.');
}

export const family: Family = {
  base: '/agents/applications',
  signedIn: {
    'POST /COMMERCE/submit': (call, who) => {
      const { world, body } = call;
      if (commerceAgentsIn(world).some(({ accountId }) => accountId === who.account.id)) {
        throw new Refusal(409, 'You have an Agent account already.');
      }
      const application = editable(call, who, 'COMMERCE');
      if (application?.status === 'RETURNED' && !text(body.response)) {
        throw new Refusal(400, 'Write what was asked for.', { field: 'response' });
      }
      const stored = text(application?.details.invitationCode);
      const code = stored || invitationCode(world, body.invitationCode);
      const details = { ...(code && { invitationCode: code }), response: text(body.response) };
      return change(application ?? start(call, who, 'COMMERCE'), { status: 'SUBMITTED', details });
    },

    'PUT /MASTER': (call, who) => {
      const application = editable(call, who, 'MASTER');
      checkVersion({ version: application?.version ?? null }, call.body.version ?? null);
      return change(application ?? start(call, who, 'MASTER'), { details: record(call.body.details) });
    },
    'POST /MASTER/submit': (call, who) => {
      const application = editable(call, who, 'MASTER');
      if (!application) throw new Refusal(409, 'Save your application first.');
      checkVersion(application, call.body.version);
      checkComplete(application);
      return change(application, { status: 'SUBMITTED' });
    },
  },
};

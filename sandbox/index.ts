export { account } from './records/account';
export { assistanceContext } from './records/assistanceContext';
export { companyInvitation } from './records/companyInvitation';
export { googlePerson } from './records/googlePerson';
export { idOf } from './records/idOf';
export { inviteCode } from './records/inviteCode';
export { partnerApplication } from './records/partnerApplication';
export { session } from './records/session';
export { type Sandbox, startSandbox } from './server/startSandbox';

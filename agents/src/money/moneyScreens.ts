// One script for both, since they share most of their parts.
export { AgentMoney } from './AgentMoney';
export { InviteAndEarn } from './InviteAndEarn';

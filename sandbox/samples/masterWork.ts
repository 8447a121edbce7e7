/*
 * Fills a world with two contrasting businesses for one account: a larger one with a chat, a bank
 * account and a payout, and a smaller one whose earnings need a review and whose wallet is
 * blocked. Each is built as a record, passed to admitMasterAgent with the account, then given its
 * team and its money. The id of the new business ties these together, since the agents carry it
 * and walletOf looks the wallet up by it.
 */
import type { Account } from '../records/account';
import { type Business, business } from '../records/business';
import { type CommerceAgent, commerceAgent, commerceAgentsIn } from '../records/commerceAgent';
import { idOf } from '../records/idOf';
import { financialAccount, payout } from '../records/wallet';
import type { World } from '../server/World';
import { admitMasterAgent } from '../services/agency';
import { businessParty, networkChat } from '../services/chat/agentNetwork';
import { walletOf } from '../services/money/wallet';
import { talk } from './talk';

/**
 * In seconds, 86,400; timeIn gets offsets from now, so -18 * DAY is 18 days ago.
 */
const DAY = 24 * 60 * 60;

/**
 * A row without a status becomes an ACTIVE agent in addTeam.
 */
type Team = [name: string, wardId: string, status?: CommerceAgent['status']][];

/**
 * The order counts: addNakasero gives its chat to the first row. The wards used here are the ones
 * that addNakasero lists for the business.
 */
const NAKASERO: Team = [
  ['Allan Kirabo', 'nakasero'],
  ['Brenda Nassali', 'nakasero'],
  ['Collins Oketch', 'kisenyi'],
  ['Doreen Namatovu', 'kisenyi', 'SUSPENDED'],
  ['Emmanuel Lubega', 'wandegeya'],
  ['Fatuma Nakayiza', 'wandegeya'],
  ['Gerald Musinguzi', 'nakasero', 'REVOKED'],
  ['Hellen Akurut', 'bukoto'],
  ['Ivan Ssentongo', 'bukoto'],
  ['Jackline Nabukenya', 'nakasero'],
  ['Kevin Odoch', 'kisenyi'],
  ['Lilian Kemigisha', 'wandegeya'],
];

const JINJA: Team = [
  ['Mercy Babirye', 'bugembe'],
  ['Nelson Isabirye', 'walukuba'],
];

/**
 * Returns the new agents in the order of the team, so a caller can pick one by its position.
 */
function addTeam(world: World, { id: businessId }: Business, team: Team): CommerceAgent[] {
  const agents = team.map(([name, wardId, status]) =>
    commerceAgent({ name, wardId: idOf(wardId), status: status ?? 'ACTIVE', businessId }),
  );
  commerceAgentsIn(world).push(...agents);
  return agents;
}

function addNakasero(world: World, account: Account): void {
  const nakasero = business({
    legalName: 'Nakasero Fresh Foods Ltd',
    wards: [
      { wardId: idOf('nakasero'), collectionPoints: 2 },
      { wardId: idOf('kisenyi'), collectionPoints: 1 },
      { wardId: idOf('wandegeya'), collectionPoints: 1 },
      { wardId: idOf('bukoto'), collectionPoints: 0 },
    ],
    earnings: { policyStatus: 'NOT_CONFIGURED', observedOrders: 318 },
  });
  admitMasterAgent(world, account, nakasero);
  const [first] = addTeam(world, nakasero, NAKASERO);
  // An empty team would have no first agent, and then there is no chat to fill.
  if (first) {
    networkChat(world, first, nakasero).messages = talk(world, [
      [businessParty(nakasero).id, 300, 'How many customers did you visit today?'],
      [first.id, 120, 'Seven, and four of them ordered.'],
    ]);
  }
  const bank = { accountType: 'BANK', provider: undefined, msisdn: undefined } as const;
  // Overwrites only the fields named here. The lists of accounts and payouts are replaced, not
  // extended, and the payout repeats the masked number of the account above it.
  Object.assign(walletOf(world, nakasero.id), {
    entity: 'COMPANY',
    earned: 1_480_000,
    accounts: [
      financialAccount({
        ...bank,
        bankName: 'Lakeview Savings Bank',
        accountNumberMasked: '•••• 9021',
        accountHolderName: nakasero.legalName,
      }),
    ],
    payouts: [payout({ amount: 600_000, rail: 'BANK', account: '•••• 9021', requestedAt: world.timeIn(-18 * DAY) })],
  });
}

function addJinja(world: World, account: Account): void {
  const jinja = business({
    legalName: 'Jinja Lakeside Traders Ltd',
    wards: [
      { wardId: idOf('bugembe'), collectionPoints: 1 },
      { wardId: idOf('walukuba'), collectionPoints: 0 },
    ],
    earnings: {
      policyStatus: 'REVIEW_REQUIRED',
      estimate: '215000.5',
      overlapCount: 2,
      reviewCount: 14,
      lastChecked: world.timeIn(-DAY / 4),
    },
  });
  admitMasterAgent(world, account, jinja);
  addTeam(world, jinja, JINJA);
  Object.assign(walletOf(world, jinja.id), {
    entity: 'COMPANY',
    earned: 96_000,
    blocked: 'Marevo is still checking the bank account of this business.',
  });
}

/** Two businesses with their agents, areas and money. */
export function addMasterWork(world: World, account: Account): void {
  addNakasero(world, account);
  addJinja(world, account);
}

import { stateOf } from '../server/World';
import { newId } from './newId';

/** The duties that a member of a business can have, as people read them. */
export const DUTIES: Record<string, string> = {
  'purchasing.view': 'See purchases',
  'purchasing.request': 'Ask to buy',
  'purchasing.place': 'Send orders',
  'purchasing.approve': 'Approve purchases',
  'purchasing.pay': 'Pay',
  'purchasing.receive': 'Receive goods',
  'finance.view': 'See money',
  'finance.budgets': 'Set money aside',
  'finance.reconcile': 'Check money records',
  'audit.view': 'See the history',
  'assets.view': 'See things we own',
  'assets.manage': 'Keep the list of things we own',
  'assets.move': 'Move things we own',
  'assets.sell': 'Ask to sell things we own',
  'assets.approveSale': 'Approve the sale of things we own',
  'staff.view': 'See staff',
  'staff.manage': 'Manage staff',
  'organization.manage': 'Manage departments, projects and places',
};

export interface BusinessMember {
  id: string;
  version: number;
  /** Null until the member has accepted an invitation. */
  customerId: string | null;
  name: string;
  email: string;
  role: 'OWNER' | 'ADMIN' | 'MEMBER';
  status: 'INVITED' | 'ACTIVE' | 'REVOKED' | 'EXPIRED';
  tasks: string[];
  /** The department, project and place to which the member belongs. */
  departmentId: string | null;
  projectId: string | null;
  locationId: string | null;
}

/** A department, a project or a place of a business. */
export interface BusinessUnit {
  id: string;
  version: number;
  kind: string;
  name: string;
  active: boolean;
  /** This and the next two are set for a place only. */
  unitId: string | null;
  district: string | null;
  address: string | null;
}

/** A customer's business, with the people who work for it. */
export interface BusinessAccount {
  id: string;
  name: string;
  activity: string;
  location: string;
  region: string;
  phone: string;
  verificationStatus: string;
  members: BusinessMember[];
  units: BusinessUnit[];
}

export const businessAccountsIn = stateOf<BusinessAccount[]>(() => []);

export const businessMember = (fields: Partial<BusinessMember> = {}): BusinessMember => ({
  id: newId('member'),
  version: 1,
  customerId: null,
  name: 'Sarah Namutebi',
  email: 'sarah@example.com',
  role: 'MEMBER',
  status: 'ACTIVE',
  tasks: [],
  departmentId: null,
  projectId: null,
  locationId: null,
  ...fields,
});

export const businessUnit = (fields: Partial<BusinessUnit> = {}): BusinessUnit => ({
  id: newId('unit'),
  version: 1,
  kind: 'DEPARTMENT',
  name: 'Kitchen',
  active: true,
  unitId: null,
  district: null,
  address: null,
  ...fields,
});

export const businessAccount = (fields: Partial<BusinessAccount> = {}): BusinessAccount => ({
  id: newId('business'),
  name: 'Nansubuga Catering',
  activity: 'Restaurant or hotel',
  location: 'Wandegeya',
  region: 'Kampala',
  phone: '+256772345678',
  verificationStatus: 'PENDING',
  members: [],
  units: [],
  ...fields,
});

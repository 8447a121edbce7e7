/*
 * Checks the permission rules, the matching of a business to its workspace and the verification
 * labels. These are plain functions, so the tests call them directly without rendering a screen.
 */
import type { BusinessPermission } from '../records/business/BusinessPermission';
import { businessForWorkspace, businessVerificationLabel, validBusinessId } from './businessIdentity';
import {
  canBrowseBusinessMarketplace,
  canOpenBusinessAssets,
  canOpenBusinessAssistant,
  canOpenBusinessBuying,
  canOpenBusinessFinance,
  canOpenBusinessOrders,
} from './businessPermissions';

/**
 * The order of the keys matters: the names of the open areas are joined in this order and compared
 * with one string.
 */
const AREAS = {
  marketplace: canBrowseBusinessMarketplace,
  buying: canOpenBusinessBuying,
  orders: canOpenBusinessOrders,
  finance: canOpenBusinessFinance,
  assets: canOpenBusinessAssets,
  assistant: canOpenBusinessAssistant,
};

// Each row gives a name for the title, the permissions held and the areas expected. With
// audit.view alone, only buying opens, and the assistant follows because one area is open. The
// staff row shows that managing people opens none of these areas.
it.each<[string, BusinessPermission[] | undefined, string]>([
  ['no permissions', undefined, ''],
  ['staff', ['staff.view', 'staff.manage', 'organization.manage'], ''],
  ['the auditor', ['audit.view'], 'buying assistant'],
  ['who pays', ['staff.view', 'purchasing.pay'], 'orders assistant'],
  ['who looks at money', ['finance.view'], 'buying orders finance assistant'],
  ['who moves things', ['assets.move'], 'assets assistant'],
])('opens the right areas to %s', (_, permissions, areas) => {
  const open = Object.entries(AREAS).filter(([, canOpen]) => canOpen(permissions));
  expect(open.map(([area]) => area).join(' ')).toBe(areas);
});

it('shows a business only under its own, well-formed id', () => {
  // Covers both sides of the length limit, 120 and 121 characters, then a space, a slash, a
  // trailing line break and a number.
  const ids = ['biz_01-A', 'a'.repeat(120), '', 'a'.repeat(121), 'biz 01', 'biz/01', 'biz\n', 7];
  expect(ids.map(validBusinessId)).toEqual([true, true, false, false, false, false, false, false]);
  // The lookup must hand back this very object, hence toBe. The id 'b 1' is refused although both
  // sides agree on it, because it is malformed.
  const business = { id: 'b1' };
  expect(businessForWorkspace('b1', business)).toBe(business);
  expect(businessForWorkspace('b2', business)).toBeUndefined();
  expect(businessForWorkspace('b 1', { id: 'b 1' })).toBeUndefined();
  expect(businessForWorkspace('b1', null)).toBeUndefined();
});

it('names the state of the verification', () => {
  // A pending and an absent status share the cautious label.
  expect(['VERIFIED', 'REJECTED', 'PENDING', undefined].map(businessVerificationLabel)).toEqual([
    'Business identity verified',
    'Business identity not approved',
    'Business details not yet verified',
    'Business details not yet verified',
  ]);
});

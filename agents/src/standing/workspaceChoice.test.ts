/*
 * Checks which workspace opens for a given standing and request, and how an open one is named and
 * addressed. Each row of the table goes through availableWorkspace once; the small builders fill
 * in what a case does not care about.
 */
import type { AgentMe } from './AgentMe';
import { availableWorkspace, COMMERCE, type WorkspaceChoice, workspaceKey, workspacePath } from './workspaceChoice';

/**
 * The membership's id differs from the business's id, so that a mix-up of the two would show in
 * the key.
 */
const business = (id: string) => ({ id: `m-${id}`, business: { id, legal_name: `${id} Traders` } });
const me = (fields: Partial<AgentMe>): AgentMe => ({ applications: [], commerce: null, master: [], ...fields });
const at = (businessId: string): WorkspaceChoice => ({ workspace: 'MASTER', businessId });

const commerce = { id: 'c1' };
const two = [business('b1'), business('b2')];

it.each<[string, AgentMe, WorkspaceChoice | undefined, WorkspaceChoice | undefined]>([
  ['commerce wins without a request', me({ commerce, master: two }), undefined, COMMERCE],
  ['a requested business opens', me({ commerce, master: two }), at('b2'), at('b2')],
  ['a business that was left does not', me({ master: [two[0] as never] }), at('b2'), at('b1')],
  [
    'suspended commerce falls to the first business',
    me({ commerce, commerceStatus: 'SUSPENDED', master: two }),
    COMMERCE,
    at('b1'),
  ],
  ['an empty status counts as active', me({ commerce, commerceStatus: '' }), undefined, COMMERCE],
  ['revoked, and no business', me({ commerce, commerceStatus: 'REVOKED' }), undefined, undefined],
])('%s', (_, standing, requested, opened) => {
  expect(availableWorkspace(standing, requested)).toEqual(opened);
});

it('names a workspace and its paths', () => {
  // The slash tells the two apart: the key keeps "b/1" as it is, while the path encodes it to
  // "b%2F1", so that it stays one segment.
  const both = me({ commerce, master: [business('b/1')] });
  expect([workspaceKey(both, COMMERCE), workspaceKey(both, at('b/1'))]).toEqual(['agent:c1', 'master:m-b/1:b/1']);
  expect([workspacePath(COMMERCE), workspacePath(at('b/1'))]).toEqual(['/agents/commerce', '/agents/master/b%2F1']);
});

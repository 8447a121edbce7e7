import { configureAccountKit } from './accountKitConfig';
import { onboardingApi, onboardingOptionsApi } from './onboarding/onboardingApi';
import { clearWorkerInvite, setWorkerInvite } from './referral/workerInvite';
import { securitySettingsApi } from './securitySettingsApi';

const request = jest.fn();

it('sends nothing before the kit is configured', () => {
  expect(() => securitySettingsApi.overview()).toThrow(
    'configureAccountKit() must be called before the Marevo account screens are used',
  );
});

describe('configured', () => {
  beforeEach(() => {
    request.mockReset().mockResolvedValue({});
    configureAccountKit({ app: 'MERCHANT', request, device: () => ({ label: 'Test', platform: 'android' }) });
  });

  it('reads without options', async () => {
    request.mockResolvedValueOnce([]);
    await onboardingApi.mine();
    await onboardingOptionsApi.merchantRegistration();
    expect(request.mock.calls).toEqual([
      ['/auth/marevo/applications?app=MERCHANT'],
      ['/auth/marevo/applications/options?merchantRegistration=1'],
    ]);
  });

  it('keeps an identifier in its place in the path', async () => {
    await securitySettingsApi.revokeSession('a/b?c');
    await onboardingApi.removePayout('a/1', 'p/2');
    expect(request.mock.calls).toEqual([
      ['/auth/marevo/security/sessions/a%2Fb%3Fc', { method: 'DELETE' }],
      ['/auth/marevo/applications/a%2F1/payout-accounts/p%2F2', { method: 'DELETE' }],
    ]);
  });

  it.each([
    [onboardingApi.respondInvitation, true, '/auth/marevo/company-invitations/m1/accept'],
    [onboardingApi.respondPudoInvitation, false, '/auth/marevo/pudo-company-invitations/m1/decline'],
  ])('answers an invitation', async (respond, accept, path) => {
    await respond('m1', accept);
    expect(request).toHaveBeenCalledWith(path, { method: 'POST', body: {} });
  });

  it("names the worker who invited a partner in the partner's application", async () => {
    setWorkerInvite('wabcdefgh23');
    await onboardingApi.start('merchant', { name: 'Nakato Shop' });
    clearWorkerInvite();
    await onboardingApi.start('merchant', { name: 'Nakato Shop' });
    expect(request.mock.calls.map(([, { body }]) => body.data)).toEqual([
      { name: 'Nakato Shop', workerInvite: 'WABCDEFGH23' },
      { name: 'Nakato Shop' },
    ]);
  });
});

import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { useState } from 'react';
import { accountKitConfig, configureAccountKit } from '../../../account/accountKitConfig';
import type { PartnerApplication } from '../../../account/onboarding/partnerApplication';
import { setMapboxPublicToken } from '../../../places/map/mapToken';
import { MARK_IS_LOOSE } from '../../../places/picker/PlacePicker';
import { press, settle, tapMap } from '../../../testing';
import { isRegistration } from '../../applicationTables';
import { ApplicationCard } from '../../card/ApplicationCard';
import { applicationServer } from '../../testing/applicationServer';
import { MerchantRegistration } from './MerchantRegistration';

const FARM = {
  ownershipType: 'INDIVIDUAL',
  sellingActivities: ['FARM'],
  legalName: 'Okello',
  merchants: [{ key: 'a' }],
};

let take: (application: PartnerApplication) => void;

function Home({ first }: { first: PartnerApplication }) {
  const [application, setApplication] = useState(first);
  take = setApplication;
  const props = { application, onChange: setApplication };
  return isRegistration(application) ? (
    <MerchantRegistration {...props} />
  ) : (
    <ApplicationCard {...props} onCheck={jest.fn()} />
  );
}

async function open(fields: Partial<PartnerApplication>) {
  const server = applicationServer({ accountPhone: '+256701234567', ...fields });
  render(<Home first={server.current()} />);
  await settle();
  return server;
}

it('goes on only when the draft is saved, and then from where it was', async () => {
  const server = await open({ data: FARM });
  server.loseAnswers();
  server.silence();
  await press('Continue');
  screen.getByText('Step 1 of 4');
  expect(screen.getAllByRole('alert')).not.toHaveLength(0);
  server.silence(false);
  await press('Continue');
  screen.getByText('Step 2 of 4');
  expect(server.current().data.registrationStep).toBe(3);
});

it('lets the applicant add what a step lacks while the rest is being saved', async () => {
  await open({ data: { ...FARM, registrationStep: 3 } });
  const request = jest.fn(() => new Promise<never>(() => undefined));
  configureAccountKit({ ...accountKitConfig(), request });
  fireEvent.changeText(screen.getByLabelText('How to find you (optional)'), 'Behind the mill');
  await press('Continue');
  screen.getByText('Location 1: choose a supported country, city and ward.');
  expect(request).toHaveBeenCalledTimes(1);
  expect(screen.getByRole('button', { name: 'Continue' })).toBeEnabled();
});

it('goes on from a confirmed place only once another mark on the map is taken or dropped', async () => {
  setMapboxPublicToken('pk.test');
  const area = { countryId: 'ug', cityId: 'kampala', wardId: 'ntinda' };
  const merchants = [{ key: 'a', ...area, latitude: 0.3, longitude: 32.5, locationConfirmed: true }];
  const server = await open({ data: { ...FARM, merchants, registrationStep: 3 } });
  await press('Choose on map');
  tapMap('co-merchant-0-gps-map');
  await press('Continue');
  screen.getByText(MARK_IS_LOOSE);
  expect(server.current().data.registrationStep).toBe(3);
  await press('Cancel map');
  expect(screen.queryByText(MARK_IS_LOOSE)).toBeNull();
  await press('Continue');
  expect(server.current().data.registrationStep).toBe(4);
});

it("offers to drop the applicant's own words only after a change by somebody else", async () => {
  const server = await open({ data: FARM });
  await press('Okello · Change');
  const name = screen.getByLabelText('Your name');
  fireEvent.changeText(name, '');
  expect(name).toHaveProp('value', '');
  fireEvent.changeText(name, 'Okello Peter');
  server.change({ data: { ...FARM, legalName: 'P. Okello' } });
  await press('Continue');
  expect(screen.getByLabelText('Your name')).toHaveProp('value', 'Okello Peter');
  await press('Discard unsaved changes and reload saved draft');
  expect(screen.getByLabelText('Your name')).toHaveProp('value', 'P. Okello');
  expect(screen.queryByRole('alert')).toBeNull();
});

it('saves what was typed after a change by somebody else, also where the step still lacks something', async () => {
  const data = { ...FARM, registrationStep: 3 };
  const server = await open({ data });
  server.change({ data: { ...data, referralCode: 'NAKATO24' } });
  fireEvent.changeText(screen.getByLabelText('How to find you (optional)'), 'Behind the mill');
  await screen.findByText(/Continue or go back to retry/);
  await press('Continue');
  expect(JSON.stringify(server.current().data)).toContain('Behind the mill');
});

it('leads from the end to the first step that lacks something', async () => {
  const server = await open({ data: { ...FARM, registrationStep: 5 } });
  await press('Submit application');
  screen.getByText('Step 2 of 4');
  screen.getByText('Location 1: choose a supported country, city and ward.');
  expect(server.current()).toMatchObject({ status: 'DRAFT', data: { registrationStep: 3 } });
});

it('keeps the payout arrangement while accounts of the other kind are there', async () => {
  const company = { sharedPayoutAccounts: [{ id: 'p', accountType: 'MOBILE_MONEY' as const }], merchants: [] };
  const places = [{ key: 'a' }, { key: 'b' }];
  const data = { sellingActivities: ['RETAIL'], registrationStep: 4, payoutArrangement: 'SHARED', merchants: places };
  await open({ data, company });
  fireEvent.press(screen.getByRole('radio', { name: 'Use a location payout account' }));
  await settle();
  screen.getByText('Remove the existing payout accounts before changing the payout arrangement.');
  expect(screen.getByRole('radio', { name: 'Use the business payout account' })).toBeChecked();
});

it('asks for the payout account that was typed and not added, in place of another one', async () => {
  await open({ data: { sellingActivities: ['RETAIL'], registrationStep: 4, payoutArrangement: 'SHARED' } });
  await press('Continue');
  screen.getByText(/^Add one shared payout account/);
  fireEvent.press(screen.getByRole('radio', { name: 'Airtel Money' }));
  fireEvent.changeText(screen.getByLabelText('Mobile money number'), '0701234567');
  await press('Continue');
  screen.getByText('Tap "Add payout account" first, or delete what you typed there.');
  expect(screen.queryByText(/^Add one shared payout account/)).toBeNull();
});

it('keeps the confirmed place of a restaurant that chooses its area, and lets it correct a wrong tap', async () => {
  const pin = { latitude: 0.1, longitude: 32.5, locationConfirmed: true, restaurantAreaFallback: true };
  const merchants = [{ key: 'a', countryId: 'ug', cityId: 'kampala', ...pin }];
  const restaurant = { sellingActivities: ['RESTAURANT'], restaurantRegistration: true, tradingName: 'Kitchen' };
  await open({ data: { ...restaurant, registrationStep: 3, merchants } });
  await press('Area');
  await press('Bukoto', 'menuitem');
  screen.getByText('Place confirmed');
  await press('Area');
  await press('Ntinda', 'menuitem');
  screen.getByText('Yes, this is the place');
});

it('offers a code for the address of a place that was proved for a business without contacts of its own', async () => {
  const area = { countryId: 'ug', cityId: 'kampala', wardId: 'ntinda' };
  const pin = { latitude: 0.3, longitude: 32.5, locationConfirmed: true };
  const contacts = { contactMode: 'DIFFERENT', merchantEmail: 'shop@x.ug', merchantWhatsapp: '0701234568' };
  const merchants = [{ key: 'a', tradeName: 'Shop', ...area, ...pin, ...contacts }];
  await open({
    data: { sellingActivities: ['WHOLESALE'], registrationStep: 3, contactMode: 'SAME', merchants },
    contacts: { email: { value: 'shop@x.ug', verified: true }, whatsapp: null },
  });
  await press('Continue');
  screen.getByText('Location 1: verify the email address.');
  screen.getByTestId('co-merchant-0-email-send');
});

it('begins as a registration again when it comes back while its page is open', async () => {
  const server = await open({
    status: 'SUBMITTED',
    data: { ...FARM, sellingActivities: ['MOTORS'], motorsRoles: ['DEALER'], registrationStep: 4 },
    company: { sharedPayoutAccounts: [], merchants: [] },
  });
  server.change({ status: 'MORE_INFORMATION_REQUIRED' });
  await act(async () => take(server.current()));
  await settle();
  screen.getByText('Add your payout account');
});

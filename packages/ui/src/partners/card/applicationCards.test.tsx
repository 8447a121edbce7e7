import { pickPhoto } from '@marevo/device';
import { answers } from '@marevo/device/testing';
import { fireEvent, render, screen } from '@testing-library/react-native';
import { useState } from 'react';
import type { AppKey } from '../../account/appKey';
import type { PartnerApplication } from '../../account/onboarding/partnerApplication';
import { setMapboxPublicToken } from '../../places/map/mapToken';
import { MARK_IS_LOOSE } from '../../places/picker/PlacePicker';
import { press, settle, tapMap } from '../../testing';
import { applicationServer } from '../testing/applicationServer';
import { ApplicationCard } from './ApplicationCard';

function Home({ first }: { first: PartnerApplication }) {
  const [application, setApplication] = useState(first);
  return <ApplicationCard application={application} onChange={setApplication} onCheck={jest.fn()} />;
}

async function open(fields: Partial<PartnerApplication>, app?: AppKey) {
  const server = applicationServer(fields, app);
  render(<Home first={server.current()} />);
  await settle();
  return server;
}

it('opens the contacts and the account of a business place once it is saved, while its owner types on', async () => {
  await open({ kind: 'MERCHANT_COMPANY', data: { payoutArrangement: 'PER_MERCHANT', merchants: [{}, {}] } });
  const notes = () => screen.queryAllByText("Save first, then add this merchant's payout account.");
  expect(notes()).toHaveLength(2);
  const name = screen.getAllByLabelText('Location name')[1];
  fireEvent.changeText(name, 'Akello Ntinda');
  await press('Save');
  expect(notes()).toHaveLength(0);
  fireEvent.changeText(name, 'Akello Ntinda Road');
  screen.getByText('Merchant 2 - Akello Ntinda Road');
  await press('Remove merchant 1');
  screen.getByText('Merchant 1 - Akello Ntinda Road');
});

it('tells what was typed after a save had left', async () => {
  await open({ kind: 'OPERATOR' });
  const name = screen.getByLabelText('Your full name');
  fireEvent.changeText(name, 'Ruth');
  fireEvent.press(screen.getByText('Save'));
  fireEvent.changeText(name, 'Ruth Akello');
  await settle();
  screen.getByText(/What you changed since was not sent/);
  await press('Save');
  screen.getByText('Saved.');
});

it.each<[PartnerApplication['kind'], string, AppKey]>([
  ['MERCHANT', 'businessEmail', 'MERCHANT'],
  ['PUDO_OPERATOR', 'facilityEmail', 'PARTNER_ORG_USER'],
  ['PUDO_COMPANY', 'companyEmail', 'PARTNER_ORG_USER'],
  ['DELIVERY_COMPANY', 'companyEmail', 'RIDER'],
])('asks for no code for the e-mail address of the account itself: %s', async (kind, field, app) => {
  const accountEmail = 'ruth@example.com';
  await open({ kind, accountEmail, data: { contactMode: 'DIFFERENT', [field]: ' Ruth@example.com' } }, app);
  const address = screen.getByDisplayValue(' Ruth@example.com');
  expect(screen.queryByRole('button', { name: /^Send code/ })).toBeNull();
  fireEvent.changeText(address, 'shop@example.com');
  screen.getByRole('button', { name: /^Send code/ });
});

describe('a company with pickup points', () => {
  const facilityCompany = { addFacilitiesToOrganizationId: 'o', facilities: [], sharedPayoutAccounts: [] };

  it('goes on only when the stage was saved, and not back to who owns a known organisation', async () => {
    const server = await open({ kind: 'PUDO_COMPANY', facilityCompany });
    screen.getByText('Step 1 of 3');
    await press('Add another pickup point');
    fireEvent.changeText(screen.getByLabelText('Name of your pickup point'), 'Bukoto');
    server.change({ data: { facilities: [] } });
    server.silence();
    await press('Save and continue');
    screen.getByText('Step 1 of 3');
    screen.getByText('This was changed meanwhile.');
    expect(screen.queryByText('Back')).toBeNull();
  });

  it('shows what to fix, and leads there', async () => {
    const refused = { documentId: 'd1', kind: 'LICENCE', label: 'Licence', reviewStatus: 'REJECTED' };
    await open({
      kind: 'PUDO_COMPANY',
      status: 'MORE_INFORMATION_REQUIRED',
      data: { facilities: [{ key: 'a' }] },
      documents: [
        refused,
        { ...refused, documentId: 'd2', kind: 'PLAN', label: 'Plan' },
        { ...refused, documentId: 'd3', kind: 'PLAN', reviewStatus: 'PENDING' },
      ],
    });
    screen.getByText('Licence: Add a new photo.');
    expect(screen.queryByText('Plan: Add a new photo.')).toBeNull();
    await press('Check and send');
    screen.getByText('Step 4 of 4');
    screen.getByText('1. Name needed');
    screen.getByText('Saved.');
  });

  it('adds another pickup point only once the mark on the map of this one is taken or dropped', async () => {
    setMapboxPublicToken('pk.test');
    const facilities = [{ key: 'a', latitude: 0.3, longitude: 32.5, locationConfirmed: true }];
    await open({ kind: 'PUDO_COMPANY', facilityCompany, data: { facilities } }, 'PARTNER_ORG_USER');
    await press('Choose on map');
    tapMap('gps-map');
    await press('Add another pickup point');
    screen.getByText(MARK_IS_LOOSE);
    await press('Cancel map');
    await press('Add another pickup point');
    screen.getByText('Pickup points (2)');
  });
});

it('keeps every vehicle of a company as it was typed, whatever is added and removed beside it', async () => {
  await open({ kind: 'DELIVERY_COMPANY', data: { vehicles: [{ key: 'a' }] } }, 'RIDER');
  await press('Save and continue');
  await press('Add another vehicle');
  await press('Add another vehicle');
  for (const [index, plate] of screen.getAllByLabelText('Number plate').entries()) {
    fireEvent.changeText(plate, `ueb 12${index}a`);
  }
  await press('Remove vehicle 1');
  screen.getByText('Vehicle 1 - UEB 121A');
  await press('Remove vehicle 2');
  expect(screen.queryByText('Remove')).toBeNull();
  for (let stage = 1; stage < 4; stage++) await press('Save and continue');
  screen.getByText('1. type not chosen · UEB 121A · make/model not chosen');
  screen.getByText('1 vehicle to send for review. Marevo checks each vehicle.');
});

const NOT_ADDED = 'Tap "Add payout account" first, or delete what you typed there.';

it('leaves no payout account out that was typed and not added', async () => {
  const server = await open({ kind: 'RIDER' }, 'RIDER');
  for (let stage = 0; stage < 2; stage++) await press('Save and continue');
  fireEvent.press(screen.getByText('Bank account (where enabled)'));
  fireEvent.changeText(screen.getByLabelText('Bank'), 'Stanbic');
  fireEvent.press(screen.getByText('Airtel Money'));
  // The hidden bank details don't hold the applicant up, who could not delete them.
  await press('Save and continue');
  screen.getByText('Step 4 of 5');
  await press('Back');
  fireEvent.changeText(screen.getByLabelText('Mobile money number'), '0701234567');
  await press('Save and continue');
  screen.getByText(NOT_ADDED);
  // Other stages don't wait for the number, which can't be seen there.
  await press('Back');
  await press('Save and continue');
  screen.getByText('Step 3 of 5');
  await press('Save and continue');
  screen.getByText(NOT_ADDED);
  await press('Add payout account');
  expect(screen.queryByText(NOT_ADDED)).toBeNull();
  await press('Save and continue');
  screen.getByText('Step 4 of 5');
  expect(server.current().payoutAccounts).toHaveLength(1);
});

it('calls nothing saved beside a payout account that is not, and keeps all else', async () => {
  const server = await open({ kind: 'RIDER' }, 'RIDER');
  const saved = () => screen.queryByText('Saved.') !== null;
  const number = () => screen.getByLabelText('Mobile money number');
  for (let stage = 0; stage < 2; stage++) await press('Save and continue');
  fireEvent.press(screen.getByText('Airtel Money'));
  fireEvent.changeText(number(), '0701234567');
  const writes = server.sent.length;
  await press('Save for later');
  screen.getByText(NOT_ADDED);
  expect([saved(), server.sent.length]).toEqual([false, writes + 1]);
  fireEvent.changeText(number(), '');
  await press('Save for later');
  expect([saved(), screen.queryByText(NOT_ADDED)]).toEqual([true, null]);
  fireEvent.changeText(number(), '07');
  expect(saved()).toBe(false);
});

it('leads on by one stage for two quick taps', async () => {
  await open({ kind: 'RIDER' }, 'RIDER');
  for (const timestamp of [10_000, 10_300]) {
    const touch = { nativeEvent: { pageX: 200, pageY: 600, timestamp } };
    fireEvent.press(screen.getByRole('button', { name: 'Save and continue' }), touch);
    await settle();
  }
  screen.getByText('Step 2 of 5');
});

it('asks for a paper again only when the last one was refused, and says why no photo was chosen', async () => {
  const requiredDocuments = [{ kind: 'LICENCE', label: 'Trading licence', optional: false }];
  const refused = { documentId: 'd1', kind: 'LICENCE', reviewStatus: 'REJECTED', reviewReason: 'Too dark.' };
  const server = await open({ kind: 'OPERATOR', requiredDocuments, documents: [refused] });
  const again = 'Add the correct document and submit again.';
  screen.getByText('Not accepted: Too dark.');
  screen.getByText(again);

  answers.photo = null;
  await press('Replace Trading licence');
  screen.getByText('No file was chosen.');
  jest.mocked(pickPhoto).mockRejectedValueOnce(new Error('Allow access to your photos.'));
  await press('Replace Trading licence');
  screen.getByText('Allow access to your photos.');
  expect(server.sent).toEqual([]);

  answers.photo = { base64: '/9j/AAAA', mimeType: 'image/jpeg' };
  server.refuse();
  await press('Replace Trading licence');
  answers.photo = null;
  await press(/^Send this photo again/);
  expect(screen.queryByText(/^Send this photo again/)).toBeNull();
  screen.getByText('Not accepted: Too dark.');
  screen.getByText('Uploaded; Marevo looks at it after you submit.');
  expect(screen.queryByText(again)).toBeNull();
});

import { fireEvent, render, screen } from '@testing-library/react-native';
import { configureAccountKit } from '../../account/accountKitConfig';
import { NetworkUnavailableError } from '../../network/networkErrors';
import { setMapboxPublicToken } from '../../places/map/mapToken';
import { MARK_IS_LOOSE } from '../../places/picker/PlacePicker';
import { press, settle, tapMap } from '../../testing';
import { forgetSignIn } from '../../writes/perSignIn';
import { formOptions } from '../testing/partnerRecords';
import { FacilityProfileEditor } from './FacilityProfileEditor';
import { MerchantBusinessProfile } from './MerchantBusinessProfile';
import type { FacilityProfileRecord, MerchantProfileRecord } from './partnerProfiles';
import { RiderProfileEditor } from './RiderProfileEditor';

const PLACE = { countryId: 'ug', cityId: 'kampala', wardId: 'ntinda', latitude: 0.35, longitude: 32.61 };
const MERCHANT: MerchantProfileRecord = {
  ...PLACE,
  version: 4,
  merchantType: 'INDIVIDUAL',
  legalName: 'Nakibuuka Margaret',
  businessName: 'Nakibuuka Foods',
  locationMissing: false,
  contacts: { email: { value: 'old@example.com', verified: true } },
};
const STATION: FacilityProfileRecord = {
  ...PLACE,
  id: 'a/b',
  version: 2,
  facilityType: 'STATION',
  facilityName: 'Ntinda',
};

type Body = Record<string, unknown>;

/** Keeps one profile, and refuses a change of an older version. */
function profileServer<Profile extends { version: number }>(initial: Profile, others?: Profile[]) {
  let profile = initial;
  const sent: [string, Body][] = [];
  const fate = { isLost: false, isSilent: false };
  const change = (news: Partial<Profile>) => {
    profile = { ...profile, ...news, version: profile.version + 1 };
  };
  const request = async (path: string, { method = 'GET', body }: { method?: string; body?: unknown } = {}) => {
    if (path.endsWith('options')) return formOptions();
    if (method === 'GET') {
      if (fate.isSilent) throw new NetworkUnavailableError();
      return others ? [profile, ...others] : profile;
    }
    sent.push([`${method} ${path}`, body as Body]);
    if (path.endsWith('send-code')) return { resendAfterSeconds: 0 };
    if (path.endsWith('verify')) {
      change({ contacts: { email: { value: (body as Body).value, verified: true } } } as object);
      return undefined;
    }
    const { expectedVersion, version, contacts, ...fields } = body as Body;
    if (expectedVersion !== profile.version) throw Object.assign(new Error('Stale.'), { status: 409, body: null });
    change(fields as Partial<Profile>);
    if (fate.isLost) throw new NetworkUnavailableError(undefined, true);
    return profile;
  };
  configureAccountKit({ app: 'MERCHANT', request, device: () => ({ label: 'Test', platform: 'android' }) });
  return { sent, fate, change, current: () => profile };
}

const type = (label: string, text: string) => fireEvent.changeText(screen.getByLabelText(label), text);
const holds = (label: string, text: string) => expect(screen.getByLabelText(label)).toHaveProp('value', text);
const STORE = 'Store name customers will see';

async function openMerchant(fields: Partial<MerchantProfileRecord> = {}, restaurant = false) {
  const server = profileServer({ ...MERCHANT, ...fields });
  render(<MerchantBusinessProfile restaurant={restaurant} onOpenPayouts={jest.fn()} />);
  await settle();
  return server;
}

it('keeps what was typed while a new e-mail is proved, and saves it on the version that this left', async () => {
  const server = await openMerchant();
  type(STORE, 'Nakibuuka Corner');
  type('Email', 'new@example.com');
  await press(/^Send code/);
  type('Six-digit code', '123456');
  await settle();
  screen.getByText('Verified');
  expect(screen.queryByText(/^Changed meanwhile/)).toBeNull();
  holds(STORE, 'Nakibuuka Corner');
  await press('Save changes');
  screen.getByText('Saved.');
  expect(server.sent.at(-1)).toEqual([
    'PATCH /merchants/business-profile',
    expect.objectContaining({ legalName: 'Nakibuuka Margaret', businessName: 'Nakibuuka Corner', expectedVersion: 5 }),
  ]);
});

it('keeps what was typed when somebody else was faster, also when its page is left, and sends it after another look', async () => {
  const server = await openMerchant();
  type(STORE, 'Nakibuuka Corner');
  server.change({ legalName: 'Nakibuuka M. Josephine' });
  await press('Save changes');
  screen.getByText('Changed meanwhile. Check and save again.');
  screen.unmount();
  render(<MerchantBusinessProfile onOpenPayouts={jest.fn()} />);
  await settle();
  holds(STORE, 'Nakibuuka Corner');
  holds('Your legal name', 'Nakibuuka M. Josephine');
  await press('Save changes');
  screen.getByText('Saved.');
  expect(server.current()).toMatchObject({ legalName: 'Nakibuuka M. Josephine', businessName: 'Nakibuuka Corner' });
});

it('finds a save whose answer was lost', async () => {
  const server = await openMerchant();
  server.fate.isLost = true;
  type(STORE, 'Nakibuuka Corner');
  await press('Save changes');
  screen.getByText('Saved.');
  expect(server.sent).toHaveLength(1);
});

it('keeps what was sent for whoever has left meanwhile, until it is saved', async () => {
  const server = profileServer({ ...MERCHANT, merchantType: 'BUSINESS' });
  const open = () => render(<MerchantBusinessProfile restaurant onOpenPayouts={jest.fn()} />);
  const { unmount } = open();
  await settle();
  await press('Change name');
  fireEvent.changeText(screen.getByLabelText('Name customers see'), 'Margaret Kitchen');
  server.change({ businessName: 'M. Foods' });
  fireEvent.press(screen.getByText('Save name'));
  unmount();
  await settle();
  open();
  await settle();
  screen.getByText('Changed meanwhile. Check and save again.');
  screen.getByDisplayValue('Margaret Kitchen');
  await press('Save name');
  expect(server.current().businessName).toBe('Margaret Kitchen');
});

it('tells nobody who signs in next of a save that may have arrived', async () => {
  const server = await openMerchant();
  server.fate.isLost = true;
  server.fate.isSilent = true;
  type(STORE, 'Nakibuuka Corner');
  await press('Save changes');
  screen.getByText(/may have gone through/);
  screen.unmount();
  server.fate.isSilent = false;
  forgetSignIn();
  render(<MerchantBusinessProfile onOpenPayouts={jest.fn()} />);
  await settle();
  expect(screen.queryByText(/may have gone through/)).toBeNull();
});

it('asks for a missing place, and for a look at the pin after another area was chosen', async () => {
  await openMerchant({ locationMissing: true });
  screen.getByText('Add your business place so we can find you.');
  await press('Yes, this is the place');
  await press(/^Area/);
  fireEvent.press(screen.getByText('Bukoto'));
  screen.getByText('Yes, this is the place');
});

it.each([
  ['shop', MERCHANT, <MerchantBusinessProfile key="shop" onOpenPayouts={jest.fn()} />],
  ['station', STATION, <FacilityProfileEditor key="station" showPayoutAccounts={false} />],
])('saves the new place of a %s only once its pin was looked at', async (what, stored, editor) => {
  const server = profileServer<{ version: number }>(stored, what === 'station' ? [] : undefined);
  render(editor);
  await settle();
  await press(/^Area/);
  fireEvent.press(screen.getByText('Bukoto'));
  await press(/^Save changes/);
  expect(server.sent).toEqual([]);
  await press('Yes, save it');
  screen.getByText('Saved.');
  expect(server.current()).toMatchObject({ wardId: 'bukoto', locationConfirmed: true });
});

it('saves no profile while another place is marked on the map', async () => {
  setMapboxPublicToken('pk.test');
  const { sent } = await openMerchant();
  type(STORE, 'Nakibuuka Corner');
  await press('Choose on map');
  tapMap('profile-gps-map');
  await press('Save changes');
  screen.getByText(MARK_IS_LOOSE);
  expect(sent).toEqual([]);
  await press('Cancel map');
  expect(screen.queryByText(MARK_IS_LOOSE)).toBeNull();
  await press('Save changes');
  expect(sent).toHaveLength(1);
});

it('changes one part of a restaurant at a time, and sends no other', async () => {
  const server = await openMerchant({ wardId: 'gone', cityId: 'gone' }, true);
  screen.getByText('Location saved');
  await press('Change location');
  expect(screen.getByRole('button', { name: 'Change name' })).toBeDisabled();
  screen.getByText('Yes, this is the place');
  await press('Cancel');
  await press('Change name');
  type('Name customers see', 'Rolex Corner');
  await press('Save name');
  expect(server.sent).toEqual([
    [
      'PATCH /merchants/business-profile',
      { restaurantProfile: true, part: 'name', businessName: 'Rolex Corner', expectedVersion: 4 },
    ],
  ]);
  screen.getByText('Saved.');
  screen.getByText('Rolex Corner');
});

it('shows an approved vehicle, and lets a rider choose only where there is none', async () => {
  profileServer({ version: 1, legalName: 'Ruth', vehicleType: 'VAN' });
  const { unmount } = render(<RiderProfileEditor />);
  await settle();
  screen.getByText('Van');
  expect(screen.queryByRole('radio')).toBeNull();
  unmount();
  profileServer({ version: 1, legalName: 'Ruth', vehicleType: 'BICYCLE' });
  render(<RiderProfileEditor />);
  await settle();
  screen.getByRole('radio', { name: 'Van' });
});

it('lets a rider move to another town, which has no place on the map', async () => {
  const rider = {
    version: 2,
    legalName: 'Ruth',
    vehicleType: 'VAN',
    countryId: 'ug',
    cityId: 'gulu',
    serviceWardIds: ['laroo'],
  };
  const { sent } = profileServer(rider);
  render(<RiderProfileEditor />);
  await settle();
  await press(/^City or town/);
  fireEvent.press(screen.getByText('Kampala'));
  await press('Ntinda');
  await press('Save changes');
  expect(sent).toMatchObject([[expect.anything(), { cityId: 'kampala', serviceWardIds: ['ntinda'] }]]);
});

it('edits a station below its own path, after a first read that failed', async () => {
  const server = profileServer(STATION, []);
  server.fate.isSilent = true;
  render(<FacilityProfileEditor showPayoutAccounts={false} />);
  await settle();
  server.fate.isSilent = false;
  await press('Try again');
  screen.getByText('PUDO station');
  await press(/^Save changes/);
  const body = expect.objectContaining({ capacity: '', locationConfirmed: true, expectedVersion: 2 });
  expect(server.sent).toEqual([['PATCH /pudo-partners/nodes/stations/a%2Fb/profile', body]]);
  screen.getByText('Saved.');
  type('Parcel capacity (optional)', '1,250 ');
  holds('Parcel capacity (optional)', '1,250 ');
  await press(/^Save changes/);
  expect(server.sent[1]).toMatchObject([expect.anything(), { capacity: '1250' }]);
});

it('says so when the facility is not among them', async () => {
  profileServer(STATION, []);
  render(<FacilityProfileEditor facilityId="another" />);
  await settle();
  screen.getByText('No facility is linked to your account yet.');
});

it('opens many facilities one by one, and keeps what was typed in a folded one', async () => {
  profileServer(
    STATION,
    ['Bukoto', 'Kisenyi', 'Wandegeya'].map((name) => ({ ...STATION, id: name, facilityName: name })),
  );
  render(<FacilityProfileEditor showPayoutAccounts={false} />);
  await settle();
  expect(screen.queryByLabelText('Facility name')).toBeNull();
  await press('Kisenyi');
  type('Facility name', 'Kisenyi Market');
  await press('Kisenyi');
  expect(screen.queryByLabelText('Facility name')).toBeNull();
  await press('Kisenyi');
  holds('Facility name', 'Kisenyi Market');
});

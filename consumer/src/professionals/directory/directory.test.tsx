import { fireEvent, screen } from '@testing-library/react-native';
import type { AssetProfessionalSummary } from '../../records/assets/AssetProfessional';
import { type Answers, openScreen, press, refusal, type SentCall } from '../../testing/openScreen';

const FIND = 'GET /consumer/assets/professionals';
const TAXONOMY = 'GET /consumer/assets/professionals/taxonomy';
const HELP = 'GET /consumer/assets/listings/premio/professionals';

const professions = [{ code: 'MECHANIC', plural: 'Mechanics', specialisations: ['GEARBOXES'] }];

const found = (number: number, more: Partial<AssetProfessionalSummary> = {}): AssetProfessionalSummary => ({
  partnerId: `p${number}`,
  business_name: `Garage ${number}`,
  professionLabel: 'Mechanic',
  ...more,
});

const page = (professionals: AssetProfessionalSummary[], hasMore = false, offset = 0) => ({
  professionals,
  hasMore,
  offset,
  context: { listingTitle: 'Toyota Premio', district: 'Kampala' },
});

it('asks for those who help with a listing, and again for each choice', async () => {
  const { calls, container } = await openScreen(
    'AssetProfessionals',
    { vertical: 'MOTORS', listingId: 'premio', profession: 'VEHICLE_INSPECTOR' },
    {
      [FIND]: page([found(1, { rating: 4.67, ratings: 3 }), found(2, { availabilityStatus: 'NOT_ACCEPTING' })]),
      [TAXONOMY]: { professions },
      [HELP]: { actions: [{ code: 'VEHICLE_INSPECTOR', action: 'Inspect it', reason: 'Finds faults', available: 2 }] },
    },
    { assisted: false },
  );
  await screen.findByText('Help with Toyota Premio');
  expect(screen.getByText('Finds faults')).toBeOnTheScreen();
  expect(screen.getByText('4.7★ (3)')).toBeOnTheScreen();
  expect(screen.getByText('No ratings yet · Not taking new work')).toBeOnTheScreen();

  await press('More services & search options');
  await press('Mechanics');
  await press('gearboxes');
  await press('Taking new work');
  fireEvent.changeText(screen.getByLabelText('Name, profession, specialisation or service'), ' brakes ');
  await press('Only those serving this district');
  await press('Search');
  const mechanics = 'vertical=MOTORS&limit=20&profession=MECHANIC';
  expect(calls(FIND).map(({ query }) => query)).toEqual([
    'vertical=MOTORS&limit=20&profession=VEHICLE_INSPECTOR&service_area_only=true&available=true&listing_id=premio&offset=0',
    `${mechanics}&service_area_only=true&available=true&listing_id=premio&offset=0`,
    `${mechanics}&specialisation=GEARBOXES&service_area_only=true&available=true&listing_id=premio&offset=0`,
    `${mechanics}&specialisation=GEARBOXES&service_area_only=true&listing_id=premio&offset=0`,
    `${mechanics}&specialisation=GEARBOXES&listing_id=premio&offset=0`,
    `${mechanics}&specialisation=GEARBOXES&q=brakes&listing_id=premio&offset=0`,
  ]);
  await press(/^Garage 1/, 'link');
  expect(container.getCurrentRoute()?.params).toEqual({ partnerId: 'p1', listingId: 'premio' });
  await screen.findByRole('button', { name: 'Try again' });
});

it('keeps those found so far when the next page fails', async () => {
  let isDown = true;
  const answers = {
    [TAXONOMY]: { professions },
    [FIND]: ({ query }: SentCall) => {
      if (query.endsWith('&offset=0')) return page([found(1), found(2)], true);
      return isDown ? refusal(503, 'Try later.') : page([found(3)], false, 2);
    },
  };
  const { calls } = await openScreen('AssetProfessionals', { vertical: 'PROPERTY' }, answers, { assisted: false });
  await screen.findByText('Garage 1 · Mechanic');
  await press('Show more');
  expect(screen.getByText('Garage 2 · Mechanic')).toBeOnTheScreen();
  isDown = false;
  await press('Try again');
  expect(screen.getByText('Garage 3 · Mechanic')).toBeOnTheScreen();
  expect(calls(FIND).at(-1)?.query).toBe('vertical=PROPERTY&limit=20&available=true&offset=2');
  expect(screen.queryByRole('button', { name: 'Show more' })).toBeNull();
});

it.each(['MOTORS', 'PROPERTY'])(
  'offers once to read the professions for %s again that could not be read',
  async (vertical) => {
    const answers: Answers = { [TAXONOMY]: refusal(503, 'Try later.'), [FIND]: page([]) };
    await openScreen('AssetProfessionals', { vertical }, answers, { assisted: false });
    await press(/^More services/);
    answers[TAXONOMY] = { professions };
    await press('Try again');
    expect(screen.getByText('Mechanics')).toBeOnTheScreen();
  },
);

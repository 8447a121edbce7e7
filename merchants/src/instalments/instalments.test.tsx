/*
 * Drives the instalment screens of a shop against scripted server answers: the payment terms, the
 * setting of a single item, and the agreements on both sides. Answers written as functions hold a
 * little server state with a version, so a test can change it behind the screen, refuse an old
 * version, or store a change and then lose the answer. The tests then compare what is shown with
 * the requests that were sent.
 */
import { setOnline } from '@marevo/ui';
import { act, fireEvent, screen } from '@testing-library/react-native';
import type { MerchantInstalmentAgreement } from '../records/Instalments';
import type { MerchantPermission } from '../records/MerchantMe';
import { capabilities } from '../testing/capabilities';
import { type Answers, noAnswer, openPart, press, refusal, settle } from '../testing/openScreen';
import { MerchantInstalmentOrders } from './agreements/MerchantInstalmentOrders';
import { InstalmentListingSetting } from './InstalmentListingSetting';
import { MerchantInstalmentSettings } from './MerchantInstalmentSettings';

const me = (...permissions: MerchantPermission[]) => ({ merchantId: 'm1', permissions, capabilities: capabilities() });

const open = (part: React.ReactNode, answers: Answers) => openPart(part, answers, { assisted: false });

const shows = (text: string | RegExp) => screen.queryByText(text) !== null;

// The connection state is shared between tests, so one that fails while offline would otherwise
// spoil the next.
afterEach(() => act(() => setOnline(true)));

describe('the terms of a shop', () => {
  const GET = 'GET /instalments/settings';
  const PUT = 'PUT /instalments/settings';
  const percent = () => screen.getByLabelText('First payment (%)');

  // Plays the server for the terms. The opening promise is handed back unawaited inside an object,
  // so a test gets `answers` and `change` along with it and can alter both while the screen is
  // open.
  function openTerms(fields: object = {}) {
    let settings = {
      instalment_enabled: true,
      instalment_initial_bps: 1250,
      instalment_completion_days: null as number | null,
      instalment_settings_version: 1,
      ...fields,
    };
    // Each change raises the version by one, as a save from another device would, so a screen that
    // read version 1 is out of date afterwards.
    const change = (next: Partial<typeof settings>) => {
      settings = { ...settings, ...next, instalment_settings_version: settings.instalment_settings_version + 1 };
    };
    const answers: Answers = {
      'GET /me': me('users.manage'),
      // This has to be a function: `change` replaces the `settings` object, and a plain value
      // would go on serving the first one.
      [GET]: () => settings,
      [PUT]: ({ body }: { body: { initialBps: number; completionDays: number; expectedVersion: number } }) => {
        // A save counts only if it names the version that is stored now; otherwise nothing changes
        // and the screen gets a 409.
        if (body.expectedVersion !== settings.instalment_settings_version) return refusal(409, 'Old version.');
        change({ instalment_initial_bps: body.initialBps, instalment_completion_days: body.completionDays });
        return {};
      },
    };
    return { answers, change, opening: open(<MerchantInstalmentSettings />, answers) };
  }

  it('are kept while they are typed, and saved once although the answer is lost', async () => {
    const { answers, opening } = openTerms();
    const { calls } = await opening;
    expect(percent().props.value).toBe('12.5');
    expect(shows(/^The first payment can be/)).toBe(true);
    await press('30 days');
    fireEvent.changeText(percent(), '7');
    act(() => setOnline(false));
    // Losing the connection brings up the hint but must not reset the field: '7' stays, not the
    // saved 12.5.
    expect([shows('Connect to see your settings.'), percent().props.value]).toEqual([true, '7']);
    act(() => setOnline(true));
    await settle();

    // The wrapped answer stores the terms first and then gives no reply. The screen can learn that
    // it worked only by reading the settings again.
    const save = answers[PUT] as (sent: unknown) => unknown;
    answers[PUT] = (sent: unknown) => {
      save(sent);
      return noAnswer();
    };
    await press('Save payment terms');
    expect(shows('Saved.')).toBe(true);
    // The list holds exactly one request, so a lost answer must not lead to a second save. '7'
    // goes out as 700, with the version that was read at the start.
    expect(calls(PUT).map(({ body }) => body)).toEqual([
      { enabled: true, initialBps: 700, completionDays: 30, expectedVersion: 1 },
    ]);
  });

  it('meet a newer setting, and go out only after another tap', async () => {
    const { change, opening } = openTerms();
    const { calls } = await opening;
    fireEvent.changeText(percent(), '7');
    // Somebody else saves 90 days while '7' is typed here. The server is now at version 2, the
    // screen still at 1.
    change({ instalment_completion_days: 90 });
    await press('30 days');
    await press('Save payment terms');
    expect(shows('Changed meanwhile. Check and save again.')).toBe(true);
    expect(percent().props.value).toBe('7');
    await press('Check latest setting');
    await press('Save payment terms');
    // The first save carries version 1 and is refused. After the latest setting is read, the
    // second carries 2. No request goes out between the two taps.
    expect(calls(PUT).map(({ body }) => body.expectedVersion)).toEqual([1, 2]);
    expect(shows('Saved.')).toBe(true);
  });

  it('are for those who manage the shop', async () => {
    const { calls } = await open(<MerchantInstalmentSettings />, { 'GET /me': me('orders.view') });
    expect(shows('You do not have permission to change store settings.')).toBe(true);
    // Without the right, the settings are not even requested.
    expect(calls(GET)).toHaveLength(0);
  });

  it('open with "Try again" once the rights can be read', async () => {
    const answers: Answers = { 'GET /me': refusal(503, 'Busy.') };
    const { calls } = await open(<MerchantInstalmentSettings />, answers);
    // Rights that could not be read are not the same as missing rights, so a failed `GET /me` must
    // not be told as a refusal.
    expect(shows(/^You do not have/)).toBe(false);
    answers['GET /me'] = me('users.manage');
    await press('Try again');
    expect(calls(GET)).toHaveLength(1);
  });
});

it('keeps an item at full payment, and is free again after a refusal', async () => {
  // The id 'a/b' contains a slash and has to be encoded, or it would become two parts of the path.
  const AT = '/instalments/listings/wholesale/a%2Fb';
  const exclusion = { instalment_excluded: false, instalment_exclusion_version: 4 };
  const answers: Answers = { 'GET /me': me(), [`GET ${AT}`]: exclusion, [`PUT ${AT}`]: refusal(403, 'Ask the owner.') };
  const { calls } = await open(<InstalmentListingSetting kind="wholesale" id="a/b" />, answers);
  const flip = async () => {
    fireEvent.press(screen.getByRole('switch', { name: 'Pay in full only for this item' }));
    await settle();
  };
  await flip();
  expect(shows('Ask the owner.')).toBe(true);
  await press('Check latest setting');
  expect(shows('Ask the owner.')).toBe(false);
  // The read answer is swapped only when the second save arrives, so the text about the excluded
  // item can come only from a read after that save.
  answers[`PUT ${AT}`] = () => {
    answers[`GET ${AT}`] = { instalment_excluded: true, instalment_exclusion_version: 5 };
    return {};
  };
  await flip();
  expect(shows('This item is excluded. Changes apply to new purchases.')).toBe(true);
  // Index 1 is the second save. It still expects version 4, because the refused first one changed
  // nothing.
  expect(calls(`PUT ${AT}`)[1]?.body).toEqual({ excluded: true, expectedVersion: 4 });
});

describe('agreements', () => {
  const LIST = 'GET /instalments/agreements';
  const DAY_MS = 24 * 3600 * 1000;
  const inDays = (days: number) => new Date(Date.now() + days * DAY_MS).toISOString();

  // The counts are larger than the lists on purpose: 5 items with one listed leave 4 more, and 4
  // holds with one listed leave 3 more. Paid 290 of 1000 makes 29%.
  const agreement = (fields: Partial<MerchantInstalmentAgreement> = {}): MerchantInstalmentAgreement => ({
    id: 'a1',
    version: 2,
    state: 'ACTIVE',
    stockProblem: false,
    items: [{ quantity: 2, name: 'Phone' }],
    itemCount: 5,
    total: '1000.00',
    paid: '290.00',
    remaining: '710.00',
    deadline: inDays(3),
    activatedAt: inDays(-30),
    reservations: [{ quantity: 2, name: 'Phone', kind: 'SELLER_COMMITMENT' }],
    reservationCount: 4,
    canManage: true,
    purchaseOrderId: 'po1',
    orderId: 'o1',
    ...fields,
  });

  // The member may see both sides here. A test's own answers are spread last, so they replace
  // these defaults, also the rights.
  const openSide = (side: string | undefined, agreements: unknown, answers: Answers = {}) =>
    open(<MerchantInstalmentOrders route={{ params: { side } }} />, {
      'GET /me': me('purchasing.view', 'orders.view'),
      [LIST]: agreements,
      ...answers,
    });

  // The order matters to the table below, which picks by index: 0 opens the order, 1 gives more
  // time, 2 reports missing goods.
  const FOR_SHOPS = ['See order: Phone', 'Give more time: Phone', 'I cannot supply this item: Phone'];

  // A paid agreement can't get more time, but its goods can still be reported missing. A stock
  // problem or a lack of management rights takes away both actions, and the buyer side has
  // neither.
  it.each<[string, string | undefined, Partial<MerchantInstalmentAgreement>, string[]]>([
    ['a running one', undefined, {}, FOR_SHOPS],
    ['one that is paid', 'seller', { state: 'FULLY_PAID' }, [FOR_SHOPS[0] ?? '', FOR_SHOPS[2] ?? '']],
    ['one without goods', 'seller', { stockProblem: true }, FOR_SHOPS.slice(0, 1)],
    ['one that others manage', 'seller', { canManage: false }, FOR_SHOPS.slice(0, 1)],
    ['what the business buys', 'buyer', {}, ['See purchase order: Phone']],
  ])('offers what fits %s', async (_, side, fields, buttons) => {
    await openSide(side, { agreements: [agreement(fields)], next: null });
    const names = screen.getAllByRole('button').map(({ props }) => props.accessibilityLabel);
    // Both lists are sorted, so this checks which buttons exist and not where they stand. Help is
    // offered in all five cases.
    expect(names.sort()).toEqual([...buttons, 'Get help: Phone'].sort());
    // Further items are counted on both sides, but stock holds concern only the one who keeps the
    // goods, so buyers don't see them.
    expect(['And 4 more items', 'And 3 more stock holds.'].map(shows)).toEqual([true, side !== 'buyer']);
    expect(screen.getByLabelText('29% paid')).toBeTruthy();
  });

  it('give a buyer more time once, also after somebody else has changed one', async () => {
    const EXTEND = 'POST /instalments/agreements/a1/extend';
    // `now` is the agreement as the server holds it; the list answer is a function so that later
    // reads see its changes.
    let now = agreement();
    const { calls } = await openSide('seller', () => ({ agreements: [now], next: null }), {
      [EXTEND]: ({ body }: { body: { expectedVersion: number; deadlineAt: number } }) => {
        if (body.expectedVersion !== now.version) return refusal(409, 'Old version.');
        now = { ...now, version: now.version + 1, deadline: new Date(body.deadlineAt).toISOString() };
        // The new date is stored, but the reply is lost, so the form can close only after the
        // agreement has been read again.
        return noAnswer();
      },
    });
    await press('Give more time: Phone');
    fireEvent.changeText(screen.getByLabelText('Extra days'), '10');
    // Another member's change lifts the version to 3 while the form still holds 2. The first save
    // is therefore refused and the second goes through.
    now = { ...now, version: 3, paid: '500.00' };
    await press('Save new date');
    expect(shows('Changed meanwhile. Check and save again.')).toBe(true);
    // The refreshed payment shows while the typed days are kept, so the member can check and tap
    // once more.
    expect([shows('Paid: UGX 500'), screen.getByLabelText('Extra days').props.value]).toEqual([true, '10']);
    await press('Save new date');
    expect(calls(EXTEND)).toHaveLength(2);
    // The deadline was 3 days away and 10 were added, about 13 in all. Adding the days twice is
    // ruled out by the two counted requests, of which one was refused.
    expect(Date.parse(now.deadline ?? '') - Date.now()).toBeGreaterThan(12 * DAY_MS);
    expect(screen.queryByLabelText('Extra days')).toBeNull();
  });

  it('are read a page at a time', async () => {
    // Maps each page's cursor to the next; null ends the list. The '&' shows whether the cursor is
    // encoded: sent raw, it would be cut to 'two ' and lead nowhere.
    const next: Record<string, string | null> = { '': 'two &', 'two &': 'three', three: null };
    await openSide('seller', ({ query }: { query: string }) => {
      const after = new URLSearchParams(query).get('after') ?? '';
      return { agreements: [agreement({ items: [{ quantity: 1, name: `From ${after}` }] })], next: next[after] };
    });
    await press('Next purchases');
    await press('Next purchases');
    expect([shows('1 × From three'), shows('Next purchases')]).toEqual([true, false]);
    await press('Previous purchases');
    expect(shows('1 × From two &')).toBe(true);
    await press('Previous purchases');
    // Back on the first page there is nothing before it, so the button has to go.
    expect(shows('Previous purchases')).toBe(false);
  });

  it('are closed to those without the right to one side', async () => {
    // The right to see purchases opens the buyer side only, and must not open the seller side as
    // well.
    await openSide('seller', {}, { 'GET /me': me('purchasing.view') });
    expect(shows('You do not have access to these purchases.')).toBe(true);
  });
});

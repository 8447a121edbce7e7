/*
 * Drives the seller's listing editor through its screen, against a small fake server that keeps
 * one listing and counts its versions. Each test opens the editor with open(), presses and types
 * as a seller would, and then looks at the calls sent or the photos left on the server. Failures
 * are staged by swapping entries of the returned answers while the page is open, so the same
 * button can fail first and succeed later. The online state and the phone's next photo are shared
 * outside the tests; the first is set back after each one.
 */
import { answers as phone, pickPhoto } from '@marevo/device/testing';
import { setOnline } from '@marevo/ui';
import { act, fireEvent, screen } from '@testing-library/react-native';
import { StyleSheet } from 'react-native';
import type { SellerAssetListing, SellerAssetPhoto } from '../../records/assets/SellerAssetListing';
import {
  type Answers,
  lateAnswer,
  noAnswer,
  openScreen,
  press,
  pressBack,
  refusal,
  type SentCall,
  settle,
} from '../../testing/openScreen';

const AT = '/consumer/assets/selling/listings/a';
const READ = `GET ${AT}`;
const SAVE = `PATCH ${AT}`;
const ADD = `POST ${AT}/media`;
const PAPERS = `GET ${AT}/documents`;

type Changes = Partial<SellerAssetListing['listing']>;

/**
 * Every fake photo is a copy of this one, so tests tell photos apart by media_id.
 */
const front: SellerAssetPhoto = { media_id: 'm1', kind: 'PHOTO', slot: 'FRONT', storage_key: '/files/m1' };
const CAR = { make: 'Toyota', model: 'Ist', model_year: 2004, fuel_type: 'PETROL', transmission: 'MANUAL' };
const vehicle = { asset_kind: 'CAR', vehicle: CAR };

/** A server that holds one listing, and refuses changes of an older version. */
async function open(changes: Changes, more: Partial<SellerAssetListing> = {}) {
  // Reassigned by each change. The handlers below close over the variable, not over its first
  // value, so they see the newest state.
  let listing: SellerAssetListing['listing'] = {
    listing_id: 'a',
    vertical: 'MOTORS',
    state: 'DRAFT',
    version: 1,
    title: 'Ist',
    currency: 'UGX',
    relationship_to_owner: 'OWNER',
    media: [front],
    asset: vehicle,
    ...changes,
  };
  // Changes the listing without a version check, as somebody else would. Each call raises the
  // version by one, even with nothing in it, which is what makes an open page out of date.
  const change = (now: Changes) => {
    listing = { ...listing, ...now, version: listing.version + 1 };
  };
  // Wraps a handler in the version rule: a call that names version 1 while the server is at 2 gets
  // a 409 and changes nothing. The check comes before how() runs, so a refused call leaves no
  // trace.
  const changing = (how: (sent: SentCall['body']) => Changes) => (call: SentCall) => {
    if (call.body.expected_version !== listing.version) return refusal(409, 'Conflict');
    change(how(call.body));
    return null;
  };
  // The id follows from the number of photos: the first one in an empty listing becomes m1, and
  // one added beside m1 becomes m2. The tests rely on these names.
  const add = changing(({ slot }) => {
    const media = listing.media ?? [];
    return { media: [...media, { ...front, slot, media_id: `m${media.length + 1}` }] };
  });
  const answers: Answers = {
    // A function, so that each read returns the listing of that moment. A plain object would go on
    // showing the first version.
    [READ]: () => ({ listing, ...more }),
    [SAVE]: changing(({ spec, expected_version: _seen, ...fields }) => {
      // The sent facts are merged into both the vehicle and the property, so one handler serves
      // either kind of listing. Facts that were not sent keep their values, and expected_version
      // is taken out so that it is not stored as a field.
      const { asset_kind = '', vehicle: facts, property } = listing.asset ?? {};
      return { ...fields, asset: { asset_kind, vehicle: { ...facts, ...spec }, property: { ...property, ...spec } } };
    }),
    [ADD]: add,
    ...Object.fromEntries(
      ['m1', 'm2'].map((gone) => [
        `DELETE ${AT}/media/${gone}`,
        changing(() => ({ media: listing.media?.filter(({ media_id }) => media_id !== gone) })),
      ]),
    ),
    [PAPERS]: { documents: [] },
  };
  const shop = await openScreen('AssetSell', { listingId: 'a' }, answers);
  // The refresh button shows that the listing has been read; before that there are no fields to
  // type into.
  while (!screen.queryByText('Refresh saved listing')) await settle();
  // The answers object is the one the screen was opened with, so replacing an entry changes how
  // the next call ends. photos is a function because the list it reads is replaced with every
  // change.
  return { ...shop, answers, change, add, photos: () => listing.media?.map(({ media_id }) => media_id) };
}

const button = (name: string | RegExp) => screen.getByRole('button', { name });
const type = (label: string, text: string) => fireEvent.changeText(screen.getByLabelText(label), text);

// The connection state lives outside the rendered screen, so a test that ends offline would
// otherwise pass that on to the next.
afterEach(() => act(() => setOnline(true)));

it('keeps what was typed without a connection and over a newer listing, and saves it on that', async () => {
  // The missing fields decide where a draft is taken up again. With the model year missing, the
  // page opens on the vehicle's details, where the model can be typed at once.
  const { calls, change } = await open({}, { completeness: { missingFields: ['model_year'] } });
  type('Model', 'Ipsum');
  act(() => setOnline(false));
  screen.getByText('Connect to manage your vehicle. Your saved draft is kept on Marevo.');
  expect(button('Save and continue')).toBeDisabled();
  // Somebody else corrects the brand while the seller is offline. The server is now at version 2,
  // and the page still shows version 1.
  change({ asset: { asset_kind: 'CAR', vehicle: { ...CAR, make: 'Nissan' } } });
  act(() => setOnline(true));
  await settle();
  screen.getByText('This listing changed. Check your answers.');
  expect(screen.getByLabelText('Model')).toHaveDisplayValue('Ipsum');
  // Only the field that was typed keeps the seller's word; the untouched brand follows the newer
  // listing.
  expect(screen.getByLabelText('Vehicle brand')).toHaveDisplayValue('Nissan');

  await press('Back: Photos');
  screen.getByText('Save your changes before leaving these details.');
  await press('Save and continue');
  screen.getByText('How is your vehicle?');
  // The title is made from all three answers as they now stand: the newer brand, the typed model
  // and the saved year. The spec holds only the model, so the save does not write the other facts
  // back, and version 2 shows that it builds on the newer listing.
  expect(calls(SAVE).map(({ body }) => body)).toEqual([
    { title: 'Nissan Ipsum 2004', spec: { model: 'Ipsum' }, expected_version: 2 },
  ]);
});

it('asks before unsaved answers are left behind', async () => {
  const { container } = await open({}, { completeness: { missingFields: ['make'] } });
  type('Model', 'Ipsum');
  await pressBack();
  // Cancel has to leave the page and the typed text as they were; only Leave goes on to Home.
  await press('Cancel');
  expect(screen.getByLabelText('Model')).toHaveDisplayValue('Ipsum');
  await press('Back');
  await press('Leave');
  expect(container.getCurrentRoute()?.name).toBe('Home');
});

it('takes a choice that was set back for no change, also when its seller comes again', async () => {
  const { container, change } = await open({ state: 'ACTIVE' });
  // The listing says nothing about negotiating, which savedAnswers reads as YES. Choosing the
  // fixed price and then Yes therefore ends at the saved answer, and Back goes through without a
  // question.
  for (const name of ['Price & place', 'No, fixed price', /^Yes/, 'Back']) await press(name);
  // The newer version would bring up the notice if the choice had been kept as an unsaved answer.
  change({ title: 'Ist 2004' });
  act(() => container.navigate('AssetSell', { listingId: 'a' }));
  while (!screen.queryByText('Still available')) await settle();
  expect(screen.queryByText('This listing changed. Check your answers.')).toBeNull();
});

it('leads to the offers on this listing alone, since those on another one would be agreed to by mistake', async () => {
  const { calls } = await open({ state: 'ACTIVE' });
  await press('View offers');
  expect(calls('GET /consumer/assets/motor-offers').map(({ query }) => query)).toEqual(['offset=0&listingId=a']);
});

it('counts a photo as sent when the listing has it, though the answer was lost', async () => {
  const { answers, add, calls, photos } = await open({ media: [] });
  // The server stores the photo first and then the answer is lost. The page can learn of it only
  // by reading the listing again.
  answers[ADD] = (call: SentCall) => {
    add(call);
    return noAnswer();
  };
  await press('Choose photo: Front');
  screen.getByText('Front · added');
  // One call and one photo: the photo was found in the listing, so it was not sent a second time.
  expect([calls(ADD).length, photos()]).toEqual([1, ['m1']]);
});

it('keeps a photo that did not arrive, and puts it in the place of the old one', async () => {
  const { answers, add, photos } = await open({ state: 'ACTIVE' });
  await press('Photos');
  await press('Change photo: Front');
  // The photo fails before anything is stored, so the old one must stay: removing it first would
  // leave the front without a photo.
  answers[ADD] = refusal(503, 'Out of order.');
  await press('Take photo: Front');
  screen.getByText('Out of order.');
  expect(photos()).toEqual(['m1']);
  answers[ADD] = add;
  await press('Send this photo again');
  // The second try adds m2 beside m1, and only then is m1 removed.
  expect(photos()).toEqual(['m2']);
  expect(screen.queryByText('Out of order.')).toBeNull();
});

it('leaves the next photo open when the one before has arrived', async () => {
  const { photos } = await open({ state: 'ACTIVE' });
  await press('Photos');
  await press('Change photo: Front');
  // Holds the resolver of the picker's promise, so the test decides when the first photo is handed
  // over. Until then the choice of a photo is still pending.
  let take = (_: typeof phone.photo) => {};
  jest.mocked(pickPhoto).mockReturnValueOnce(new Promise((resolve) => (take = resolve)));
  await press('Choose photo: Front');
  await press('Add photo: Back');
  // The front photo comes only now, after the seller has opened the place for the back. Its
  // arrival must not close that place.
  await act(async () => take(phone.photo));
  await settle();
  expect(photos()).toEqual(['m2']);
  expect(button('Choose photo: Back')).toBeEnabled();
});

it('takes the old photo away as soon as the new one is seen, also when that takes a later look', async () => {
  const { answers, add, photos } = await open({ state: 'ACTIVE' });
  const read = answers[READ];
  await press('Photos');
  await press('Change photo: Front');
  // The photo is stored, but from this moment every read fails, so the page cannot see that it has
  // arrived.
  answers[ADD] = (call: SentCall) => {
    answers[READ] = refusal(503, 'Busy.');
    return (add as (call: SentCall) => unknown)(call);
  };
  await press('Take photo: Front');
  // Both stand for now: the old photo is not removed on the word of the upload alone.
  expect(photos()).toEqual(['m1', 'm2']);
  answers[READ] = read;
  // The repeated read shows m2 in the listing, and that sets off the removal of m1.
  await press('Try again');
  await settle();
  expect(photos()).toEqual(['m2']);
});

it.each([
  ['has failed, too, and the page is opened again', 503, ['m1', 'm2']],
  ['meets that of the old one, which has arrived late', 504, ['m2']],
])('keeps a photo on sale where the removal of the new one %s', async (_, status, kept) => {
  const { answers, change, container, photos } = await open({ state: 'ACTIVE' });
  const removeOld = answers[`DELETE ${AT}/media/m1`];
  // The removal of the old photo fails, so m1 and m2 stand side by side in one place and the
  // seller can choose to remove the new one.
  answers[`DELETE ${AT}/media/m1`] = refusal(status, 'Busy.');
  for (const name of ['Photos', 'Change photo: Front', 'Take photo: Front', 'Change photo: Front']) await press(name);
  // With 504 the first removal turns out to have worked late: m1 is gone and the version has risen
  // from 2 to 3. A removal of m2 that still names version 2 is then refused, which keeps the last
  // photo. With 503 the removal of m2 simply fails.
  if (status === 504) change({ media: [{ ...front, media_id: 'm2' }] });
  else answers[`DELETE ${AT}/media/m2`] = refusal(status, 'Busy.');
  // The second of the two buttons belongs to the new photo, as the listing keeps its photos in the
  // order they were added.
  fireEvent.press(screen.getAllByRole('button', { name: 'Remove photo: Front' })[1] ?? screen.root);
  await settle();
  // The old photo could be removed again from here on. Coming back to the page must not do so,
  // because the seller has since asked for the new one to go.
  answers[`DELETE ${AT}/media/m1`] = removeOld;
  await press('Back');
  act(() => container.navigate('AssetSell', { listingId: 'a' }));
  while (!screen.queryByText('Refresh saved listing')) await settle();
  await settle();
  expect(photos()).toEqual(kept);
});

it('takes the old photo away when its seller comes again, where that has failed at first', async () => {
  const { answers, container, photos } = await open({ state: 'ACTIVE' });
  const REMOVE = `DELETE ${AT}/media/m1`;
  const remove = answers[REMOVE];
  answers[REMOVE] = () => refusal(503, 'Busy.');
  for (const name of ['Photos', 'Change photo: Front', 'Take photo: Front']) await press(name);
  // The new photo has arrived but the old one could not be removed, so the replacement is only
  // half done when the seller leaves.
  expect(photos()).toEqual(['m1', 'm2']);
  answers[REMOVE] = remove;
  act(() => container.goBack());
  await settle();
  act(() => container.navigate('AssetSell', { listingId: 'a' }));
  while (!screen.queryByText('Refresh saved listing')) await settle();
  await settle();
  // No button was pressed after coming back: opening the page finishes the removal that was left
  // over.
  expect(photos()).toEqual(['m2']);
});

it('takes no photo of a room away where several stand', async () => {
  // Several photos may share the slot of a room, so a new one joins them and does not replace any:
  // m1 and m2 stay, and m3 is added.
  const room = (media_id: string) => ({ ...front, slot: 'BEDROOM', media_id });
  const { photos } = await open(
    { vertical: 'PROPERTY', state: 'ACTIVE', media: [room('m1'), room('m2')], asset: { asset_kind: 'HOUSE' } },
    { photoGuide: { required: ['BEDROOM'] } },
  );
  for (const name of ['Photos', 'Change photo: Bedroom', 'Take photo: Bedroom']) await press(name);
  await settle();
  expect(photos()).toEqual(['m1', 'm2', 'm3']);
});

it('puts a better photo of damage in the place of one that was refused', async () => {
  const { answers, add, photos } = await open({ state: 'ACTIVE' });
  for (const name of ['Photos', 'Add more photo angles', 'Add photo: Damage or defects']) await press(name);
  // A 422 is a verdict on this very photo, so sending it again is no use. The next photo takes its
  // place, unlike after a 503, where the unsent photo is kept.
  answers[ADD] = refusal(422, 'This photo is too dark.');
  await press('Take photo: Damage or defects');
  screen.getByText('This photo is too dark.');
  answers[ADD] = add;
  await press('Take photo: Damage or defects');
  // m1 is the front photo and m2 the better one of the damage; the refused one never reached the
  // listing.
  expect(photos()).toEqual(['m1', 'm2']);
  expect(screen.queryByRole('button', { name: 'Send this photo again' })).toBeNull();
});

it('keeps each photo that did not arrive, also several of one place', async () => {
  const { answers, add, calls } = await open({ state: 'ACTIVE' });
  await press('Photos');
  await press('Add more photo angles');
  // The photo has to be set before the press, since the phone hands out whatever phone.photo holds
  // at that time.
  const take = async (place: string, data: string) => {
    phone.photo = { base64: data, mimeType: 'image/jpeg' };
    await press(`Add photo: ${place}`);
    await press(`Take photo: ${place}`);
  };
  answers[ADD] = refusal(503, 'Busy.');
  await take('Back', 'back');
  await take('Damage or defects', 'dent');
  phone.photo = { base64: 'rust', mimeType: 'image/jpeg' };
  // The place is still open after the dent, so this photo needs no "Add photo" first. It must wait
  // beside the dent and not replace it.
  await press('Take photo: Damage or defects');
  answers[ADD] = add;
  phone.photo = { base64: 'hole', mimeType: 'image/jpeg' };
  await press('Take photo: Damage or defects');
  // Three photos wait, back, dent and rust, but there are two buttons. The second one stands for
  // the damage photos in turn, which is why the count is still 2 after the dent has gone.
  const unsent = () => screen.queryAllByRole('button', { name: 'Send this photo again' });
  for (let left = 2; left > 0; left--) {
    expect(unsent()).toHaveLength(2);
    fireEvent.press(unsent()[1] ?? screen.root);
    await settle();
  }
  expect(unsent()).toHaveLength(1);
  await press('Send this photo again');
  const sent = calls(ADD).map(({ body }) => body.data);
  // The first four are the tries as they were taken, of which only the hole arrived. Then come the
  // ones sent again: dent and rust through the second button, and back at the end.
  expect(sent).toEqual(['back', 'dent', 'rust', 'hole', 'dent', 'rust', 'back']);
});

it('saves the price that was typed after a save without an answer', async () => {
  const { answers, calls } = await open({ town: 'Lira', asking_price: '9000000' });
  // The working handlers are kept aside, to be called inside the failing ones and put back later.
  const [read, save] = [answers[READ], answers[SAVE] as (call: SentCall) => unknown];
  await press('Back: Price & place');
  type('Price (UGX)', '10000000');
  // The save goes through and the server moves to version 2, but neither its answer nor a read can
  // tell the page so. The price is left in doubt.
  answers[SAVE] = (call: SentCall) => {
    save(call);
    answers[READ] = noAnswer;
    return noAnswer();
  };
  await press('Save and continue');
  screen.getByText(/It may have gone through/);
  type('Price (UGX)', '12500000');
  // The server answers again before the connection is reported as back, so the look that follows
  // can settle what became of the first try.
  Object.assign(answers, { [READ]: read, [SAVE]: save });
  act(() => setOnline(true));
  await settle();
  screen.getByText('Your first try went through. What you changed since was not sent.');
  await press('Save and continue');
  // The first price was stored as version 2. The second therefore goes out as a change of its own
  // on that version, and not as a repeat on version 1.
  expect(calls(SAVE).map(({ body }) => [body.asking_price, body.expected_version])).toEqual([
    ['10000000', 1],
    ['12500000', 2],
  ]);
});

it('keeps a refused photo and the old one when the customer was faster', async () => {
  const { answers, change, photos } = await open({ state: 'ACTIVE' });
  const add = answers[ADD] as (call: SentCall) => unknown;
  answers[ADD] = (call: SentCall) => {
    // Another photo gets in just before this one and raises the version, so the add that follows
    // is refused with a 409.
    change({ media: [front, { ...front, media_id: 'theirs' }] });
    return add(call);
  };
  await press('Photos');
  await press('Change photo: Front');
  await press('Take photo: Front');
  screen.getByText('This listing has changed meanwhile. Look at it, then try again.');
  // The seller's photo was not stored, so m1 must stay: the other photo in the same place is not
  // the one meant to replace it.
  expect(photos()).toEqual(['m1', 'theirs']);
});

it("blames nobody else for the seller's own word that a listing is still available", async () => {
  const { answers, change } = await open({ state: 'ACTIVE' });
  const CONFIRM = `POST ${AT}/confirm-availability`;
  answers[CONFIRM] = () => {
    // The confirmation counts on the server, raising the version without changing a field, and its
    // answer is lost. The page then meets a newer version that came from its own call.
    change({});
    return noAnswer();
  };
  await press('Still available');
  expect(screen.queryByText(/changed meanwhile/)).toBeNull();
  // A plain success this time, so the usual message is due.
  answers[CONFIRM] = null;
  await press('Still available');
  screen.getByText('Listing refreshed.');
});

it('removes a draft, after a question', async () => {
  const { answers, change, container } = await open({});
  answers[`POST ${AT}/withdraw`] = () => change({ state: 'WITHDRAWN' });
  await press('Remove listing');
  await press('Confirm removal');
  expect(screen.getAllByText('Removed').length).toBeGreaterThan(0);
  await press('Back');
  expect(container.getCurrentRoute()?.name).toBe('Home');
});

it('keeps the advert that was begun while its seller looks at the photos, and shows those that run', async () => {
  const { answers, change } = await open({ state: 'ACTIVE' });
  await press('Advertise on Home');
  await press('Photos');
  // The advert belongs to the status stage, so none of its buttons may show beside the photos.
  expect(screen.queryByRole('button', { name: /Home advertising|on Home/ })).toBeNull();
  const running = { campaignId: 'c1', name: 'Ist for families', state: 'ACTIVE', stateText: 'Running' };
  // The campaign is added while the photos are open, so it can show up only if the list is read
  // again on the way back.
  answers['GET /consumer/advertising/campaigns'] = { campaigns: [running] };
  await press('Status');
  // A button to close means that the advert is still open as the seller left it.
  expect(button('Close Home advertising')).toBeEnabled();
  expect(button('End this boost: Ist for families')).toBeEnabled();
  // A listing under offer is no longer plainly on sale, yet a boost that runs must still be
  // possible to end.
  change({ state: 'UNDER_OFFER' });
  await press('Refresh saved listing');
  expect(button('End this boost: Ist for families')).toBeEnabled();
});

it('calls a saved change saved, also when the listing could not be read afterwards', async () => {
  const { answers } = await open({}, { completeness: { missingFields: ['make'] } });
  const read = answers[READ];
  const save = answers[SAVE] as (call: SentCall) => unknown;
  // The save is stored, and every read after it fails. The page must go on to the next stage and
  // not report the save as failed.
  answers[SAVE] = (call: SentCall) => {
    answers[READ] = refusal(500, 'Out of order.');
    return save(call);
  };
  await press('Save and continue');
  screen.getByText('How is your vehicle?');
  // Saving waits until the listing has been read again, since the page does not yet hold the
  // version it would have to name.
  expect(button('Save and continue')).toBeDisabled();
  // The page says why below the button, so that nothing moves while somebody types.
  const order = screen.getAllByText(/^(Save and continue|Could not refresh|Refresh saved listing)$/);
  expect(order.map(({ props }) => props.children)).toEqual([
    'Save and continue',
    'Could not refresh',
    'Refresh saved listing',
  ]);
  answers[READ] = read;
  await press('Try again');
  expect(button('Save and continue')).toBeEnabled();
});

it.each([
  ['CAR', { ...CAR, condition: 'GOOD', import_status: 'LOCAL_USED', mileage_unit: 'KM' }, 'mileage', '45,000', '45000'],
  ['RESIDENTIAL_PLOT', { tenure: 'MAILO', area_unit: 'SQ_M' }, 'area', '1,250.5', '1250.5'],
])('takes a number for a %s as it is written', async (asset_kind, facts, field, typed, sent) => {
  // The kind decides the vertical and the key under which the facts are kept, so one test covers
  // both forms. Only the measured field is missing, and the draft needs nothing else for that
  // stage.
  const isCar = asset_kind === 'CAR';
  const { calls } = await open(
    { vertical: isCar ? 'MOTORS' : 'PROPERTY', asset: { asset_kind, [isCar ? 'vehicle' : 'property']: facts } },
    { completeness: { missingFields: [field] } },
  );
  if (!isCar) await press('Details');
  type(isCar ? 'Number on the mileage display' : 'Land size', typed);
  await press(isCar ? 'Save and continue' : 'Save and choose location');
  // Commas go and parts stay: "1,250.5" is sent as "1250.5". The spec holds the measure alone,
  // without the facts that were already saved.
  expect(calls(SAVE).map(({ body }) => body.spec)).toEqual([{ [field]: sent }]);
});

it('sends the facts of a property with its place, and only whole shillings', async () => {
  const property = { tenure: 'FREEHOLD', town: 'Lira' };
  const { calls } = await open(
    { vertical: 'PROPERTY', state: 'ACTIVE', asset: { asset_kind: 'HOUSE', property } },
    { photoGuide: { required: ['EXTERIOR', 'NEW_SLOT'] } },
  );
  await press('Photos');
  screen.getByText('Outside');
  expect(screen.queryByText(/new.slot/i)).toBeNull();
  await press('Location');
  type('Town or village', 'Gulu');
  await press('Save location');
  await press('Price');
  // Typed with the currency, commas and empty cents, as people copy a price; the line below the
  // field shows how it was read.
  type('Asking price (UGX)', 'UGX 150,000,000.00');
  screen.getByText('UGX 150,000,000');
  await press('Use property type and town');
  await press('Save price');
  // A property's town travels inside the spec, where a vehicle's would be a field of its own. The
  // second save names version 2, left by the first, and its suggested title uses the town just
  // saved. Its spec is empty because title and price are not facts.
  expect(calls(SAVE).map(({ body }) => body)).toEqual([
    { spec: { town: 'Gulu' }, expected_version: 1 },
    {
      title: 'House for sale in Gulu',
      asking_price: '150000000',
      negotiable: true,
      spec: {},
      expected_version: 2,
    },
  ]);
});

it('asks Marevo to check only what is complete and stood for', async () => {
  // Everything the seller must answer is there. What still holds the listing back is the logbook
  // paper, the two statements and the inconsistency.
  const facts = { ...CAR, logbook_available: 'YES', outstanding_finance: 'NO' };
  const { answers, calls, container } = await open(
    { town: 'Lira', asking_price: '9000000.00', asset: { asset_kind: 'CAR', vehicle: facts } },
    { inconsistencies: ['New, but used.'], motorSelling: { requiredDocuments: ['LOGBOOK'] } },
  );
  const ask = `POST ${AT}/assisted-review`;
  answers[ask] = null;
  expect(button('Review listing')).toBeDisabled();
  screen.getByText('Add the document: logbook.');
  answers[`POST ${AT}/documents`] = refusal(503, 'Busy.');
  await press('Take photo: logbook');
  // The paper is stored but the answer is lost, so the page can take it as sent only from the list
  // of papers.
  answers[`POST ${AT}/documents`] = () => {
    answers[PAPERS] = { documents: [{ category: 'LOGBOOK', reviewState: 'UNDER_REVIEW' }] };
    return noAnswer();
  };
  await press('Send this photo again');
  screen.getByText('Document submitted — under review');
  await press('Review listing');
  screen.getByText('Confirm both statements above.');
  await press('The details and photos are true');
  await press('I have the right to sell it');
  // The confirmed statements are enough for the way on sale, but a request for a check also needs
  // the differences explained.
  expect(button('Put approved listing on sale')).toBeEnabled();
  expect(button('Ask Marevo to check')).toBeDisabled();
  screen.getByText('Explain the differences above.');
  type('Explain the differences or correct the details', ' It stood in a shop. ');
  await press('Ask Marevo to check');
  screen.getByText('Draft saved. Marevo Support review requested; not on sale.');
  // Beside the news that it was sent, nothing asks loudly to go on.
  const colourOf = (name: string) => StyleSheet.flatten(button(name).props.style).backgroundColor;
  expect(colourOf('Continue listing')).toBe(colourOf('Remove listing'));
  // The explanation goes out without its outer spaces. The version is still 1, because neither the
  // paper nor the statements change the listing itself.
  expect(calls(ask)[0]?.body).toEqual({
    confirm_details: true,
    confirm_authority: true,
    explain_inconsistencies: 'It stood in a shop.',
    expected_version: 1,
  });
  // Nothing is left to save.
  await press('Back');
  expect(container.getCurrentRoute()?.name).toBe('Home');
});

/**
 * Both questions about papers and debts are answered with NO, so no logbook has to be added first.
 */
const ANSWERED = { ...CAR, logbook_available: 'NO', outstanding_finance: 'NO' };

it.each<[string, Changes, boolean]>([
  ['a vehicle', { town: 'Lira', asset: { asset_kind: 'CAR', vehicle: ANSWERED } }, true],
  ['a property', { vertical: 'PROPERTY', asset: { asset_kind: 'HOUSE' } }, true],
  ['one that is new', { town: 'Lira', media: [] }, false],
])('leads an agent who comes back after the check to the way on sale: %s', async (_, changes, isLed) => {
  await open({ asking_price: '9000000.00', ...changes });
  // The hint is missing for the listing without photos; the empty text then gives the loop below
  // nothing to press.
  const way = screen.queryByText(/^If Marevo has agreed/)?.props.children ?? '';
  expect(way !== '').toBe(isLed);
  // The text names the buttons by their labels.
  for (const [, name] of way.matchAll(/"(.+?)"/g)) await press(name);
});

it('counts a paper as sent once the list of papers shows it, however late that is', async () => {
  const facts = { ...CAR, logbook_available: 'YES', outstanding_finance: 'NO' };
  const listed: Changes = { state: 'ACTIVE', asset: { asset_kind: 'CAR', vehicle: facts } };
  const { answers } = await open(listed, { motorSelling: { requiredDocuments: ['LOGBOOK'] } });
  // A refused logbook is already listed. A paper of the right category is thus not enough: only
  // one that came after the upload may count.
  const refused = { category: 'LOGBOOK', reviewState: 'REJECTED' };
  answers[PAPERS] = { documents: [refused] };
  await press('Private documents');
  screen.getByText('Add the document: logbook.');
  answers[`POST ${AT}/documents`] = lateAnswer;
  await press('Take photo: logbook');
  // The list still shows only the refused paper, so the photo is kept and can be sent again.
  expect(button('Send this photo again')).toBeEnabled();
  await press('Photos');
  // The new paper now stands behind the refused one. Coming back to the stage reads the list
  // again, which settles the upload and takes both the request and the button away.
  answers[PAPERS] = { documents: [refused, { ...refused, reviewState: 'UNDER_REVIEW' }] };
  await press('Private documents');
  screen.getByText('Document submitted — under review');
  expect(screen.queryByText('Add the document: logbook.')).toBeNull();
  expect(screen.queryByRole('button', { name: 'Send this photo again' })).toBeNull();
});

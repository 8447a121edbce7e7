/*
 * Tests how delivery places are added and removed in the delivery settings, for an agent and for
 * the business itself. The phone's position, the map and the server's answers are all faked.
 * Several cases lose the answer to a write and change the list at the same moment, so the screen
 * has to learn from the list what became of it.
 */
import { answers as phone } from '@marevo/device/testing';
import { MARK_IS_LOOSE, setMapboxPublicToken } from '@marevo/ui';
import { fireEvent, screen } from '@testing-library/react-native';
import { type Answers, noAnswer, openPart, press, tapMap } from '../testing/openScreen';
import { DeliveryLocations } from './DeliveryLocations';

const LIST = 'GET /delivery-locations';
const place = (delivery_location_id: string, label: string, address = 'Behind the bank') => ({
  delivery_location_id,
  label,
  address,
  ward: 'Kisenyi',
});
/**
 * The list starts with the registered place, which the screen is expected not to show. The
 * business location has a position but no address, so the user has to describe the way.
 */
const places = (...locations: object[]) => ({
  locations: [place('business-1', 'Registered'), ...locations],
  business_location: { address: null, latitude: '0.330000', longitude: '32.570000' },
});

const open = async (answers: Answers, options = {}) => {
  const opened = await openPart(<DeliveryLocations />, answers, options);
  await press('Delivery settings');
  return opened;
};
/**
 * Looked up at every use, so that a check sees the button as it is after the last change.
 */
const save = () => screen.getByRole('button', { name: 'Save place' });

it("adds the agent's own place for a customer who comes for the goods", async () => {
  const { calls } = await open({ [LIST]: places(), 'POST /delivery-locations': {} });
  expect(screen.queryByText(/Registered/)).toBeNull();

  await press('Use my business place');
  // A position alone is not enough, as nothing says yet how to find the place.
  expect(save()).toBeDisabled();

  // 151 metres is just too inexact and 150 is just good enough. The failed try must also leave the
  // name from the earlier choice alone.
  phone.position = { latitude: 0.3, longitude: 32.6, accuracyMeters: 151 };
  await press('Use my current location');
  expect(screen.getByText('Could not find your location. Try again.')).toBeVisible();
  expect(screen.getByLabelText('Name (e.g. Main shop)')).toHaveProp('value', 'Business location');

  phone.position = { latitude: 0.3, longitude: 32.6, accuracyMeters: 150 };
  await press('Use my current location');
  // Nothing was typed: the agent's location brings its own name and description, so it can be
  // saved at once.
  await press('Save place');
  expect(calls('POST /delivery-locations')[0]?.body).toEqual({
    label: 'Agent location',
    address: 'Collect from Agent at this location',
    latitude: 0.3,
    longitude: 32.6,
  });
  // Off again after saving, so another tap can't add the same place twice.
  expect(save()).toBeDisabled();
});

it('saves no place while another one is marked on the map', async () => {
  setMapboxPublicToken('pk.test');
  await open({ [LIST]: places() });
  await press('Use my business place');
  // With the description the place is complete, so it is the loose mark on the map alone that
  // turns saving off below.
  fireEvent.changeText(screen.getByLabelText('How to find this place'), 'By the gate');
  await press('Choose on map');
  tapMap('place-picker-map');
  expect(save()).toBeDisabled();
  // getByText throws if the text is missing, so this line is a check although it has no expect.
  screen.getByText(MARK_IS_LOOSE);
  // Cancelling drops the mark, and the place chosen before counts again.
  await press('Cancel map');
  expect(save()).toBeEnabled();
});

it('does not ask for a place again that arrived although the answer was lost', async () => {
  // Another place called Store is there from the start, so the name alone can't prove that the new
  // one arrived.
  const answers: Answers = {
    [LIST]: places(place('a', 'Store')),
    'POST /delivery-locations': () => {
      answers[LIST] = places(place('a', 'Store'), place('b', 'Store', 'By the gate'));
      return noAnswer();
    },
  };
  await open(answers, { assisted: false });
  expect(screen.queryByText('Use my current location')).toBeNull();
  await press('Use my business place');
  // The space at the end is not in the list's "Store", and the place must be recognised all the
  // same.
  fireEvent.changeText(screen.getByLabelText('Name (e.g. Main shop)'), 'Store ');
  fireEvent.changeText(screen.getByLabelText('How to find this place'), 'By the gate');
  await press('Save place');
  expect(screen.getByText('Store · By the gate (Kisenyi)')).toBeVisible();
  // An emptied field shows that the form took the place as saved, despite the lost answer.
  expect(screen.getByLabelText('How to find this place')).toHaveProp('value', '');
});

it('looks for a place whose answer was lost before it adds a corrected one', async () => {
  const answers: Answers = {
    [LIST]: places(),
    'POST /delivery-locations': () => {
      // The list fails as well, so after the first try nobody can tell whether the place arrived.
      answers[LIST] = noAnswer;
      return noAnswer();
    },
  };
  const { calls } = await open(answers);
  await press('Use my business place');
  screen.getByText('Place selected: my business place');
  const address = () => screen.getByLabelText('How to find this place');
  fireEvent.changeText(address(), 'By the gate');
  await press('Save place');
  // The list works again and holds the place in its first wording, while the user has already
  // corrected the text.
  answers[LIST] = places(place('b', 'Business location', 'By the gate'));
  fireEvent.changeText(address(), 'By the red gate');
  await press('Save place');
  expect(screen.getByText('Your first try went through. What you changed since was not sent.')).toBeVisible();
  // The second tap finds the first place in the list and sends nothing. Sending at once would have
  // left two places for one gate.
  expect(calls('POST /delivery-locations')).toHaveLength(1);
  // The correction stays in the field, so the user can still decide what to do with it.
  expect(address()).toHaveProp('value', 'By the red gate');
});

it('takes a removal for done when the place is gone although the answer was lost', async () => {
  const answers: Answers = {
    [LIST]: places(place('a', 'Store'), place('b', 'Kiosk')),
    'POST /delivery-locations/a/archive': () => {
      // The place is removed, though the answer is lost. Its absence from the next list is the
      // proof.
      answers[LIST] = places(place('b', 'Kiosk'));
      return noAnswer();
    },
  };
  await open(answers);
  await press('Remove Store');
  expect(screen.queryByText(/Store/)).toBeNull();
  expect(screen.getByText(/Kiosk/)).toBeVisible();
  // The removal worked, so no warning about the lost answer may remain.
  expect(screen.queryByRole('alert')).toBeNull();
});

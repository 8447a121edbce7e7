import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { useState } from 'react';
import { AppState } from 'react-native';
import { Button } from '../../controls/buttons/Button';
import { FormOutcome } from '../card/FormOutcome';
import { FormText } from '../fields/FormText';
import { LocationFields } from '../fields/LocationFields';
import { applicationServer } from '../testing/applicationServer';
import { formOptions } from '../testing/partnerRecords';
import { applicationWork } from './ApplicationWork';
import { useApplicationForm } from './useApplicationForm';

let server: ReturnType<typeof applicationServer>;
beforeEach(() => {
  jest.useFakeTimers();
  server = applicationServer({ data: { legalName: 'Nakato' } });
});
afterEach(() => jest.useRealTimers());

function Form() {
  const [application, setApplication] = useState(server.current);
  const form = useApplicationForm({ application, onChange: setApplication });
  const { values, set } = form;
  return (
    <>
      <FormText values={values} set={set} name="legalName" label="Name" />
      <LocationFields values={values} set={set} options={formOptions()} />
      <FormOutcome form={form} />
      <Button onPress={() => void form.run('save', form.save)}>Save</Button>
    </>
  );
}

const type = (text: string) => fireEvent.changeText(screen.getByLabelText('Name'), text);
const wait = (ms: number) => act(() => jest.advanceTimersByTimeAsync(ms));

it('saves once when the user pauses, not before they type, and leaves their text as it is', async () => {
  render(<Form />);
  await wait(2000);
  expect(server.sent).toEqual([]);
  for (const text of ['Nakato ', 'Nakato G', 'Nakato G ']) {
    type(text);
    await wait(500);
  }
  expect(server.sent).toEqual([]);
  await wait(500);
  expect(server.sent).toHaveLength(1);
  expect(server.current().data).toMatchObject({ legalName: 'Nakato G', countryId: 'ug' });
  expect(screen.getByLabelText('Name')).toHaveProp('value', 'Nakato G ');
  await wait(2000);
  expect(server.sent).toHaveLength(1);
});

it('says "Saved." to whoever has tapped for it, until they type on', async () => {
  render(<Form />);
  fireEvent.press(screen.getByText('Save'));
  await wait(100);
  screen.getByText('Saved.');
  type('Nakato Grace');
  await wait(2000);
  expect([server.current().data.legalName, screen.queryByText('Saved.')]).toEqual(['Nakato Grace', null]);
});

it('saves at once when the user leaves the form or the app', async () => {
  const listen = jest.spyOn(AppState, 'addEventListener');
  const { unmount } = render(<Form />);
  type('Nakato Grace');
  await act(async () => {
    for (const [event, onState] of listen.mock.calls) if (event === 'change') onState('background');
  });
  expect(server.current().data.legalName).toBe('Nakato Grace');
  type('Nakato Grace Auma');
  unmount();
  await wait(0);
  expect(server.current().data.legalName).toBe('Nakato Grace Auma');
  expect(applicationWork(server.current()).isUnsaved()).toBe(false);
});

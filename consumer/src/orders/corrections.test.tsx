import { act, fireEvent, screen } from '@testing-library/react-native';
import type { ReactNode } from 'react';
import { type Answers, openPart, press, refusal, settle } from '../testing/openScreen';
import { OrderHelp0157 } from './help/OrderHelp0157';
import { SecureLocations0157 } from './help/SecureLocations0157';
import { ReportTrackingProblem } from './parcels/tracking/ReportTrackingProblem';
import { OrderTrust0154 } from './trust/OrderTrust0154';

interface Form {
  part: ReactNode;
  list: string;
  /** What the server lists before and after the first words have arrived. */
  shows: [before: object, after: object];
  send: string;
  begin: (() => Promise<void>)[];
  field: string;
  button: string;
}

const choose = (field: string, option: string) => async () => {
  await press(field);
  await press(option, 'menuitem');
};
const type = (field: string, words: string) => fireEvent.changeText(screen.getByLabelText(field), words);

const FORMS: Record<string, Form> = {
  'request for help': {
    part: <OrderHelp0157 orderId="o1" deliveries={[]} />,
    list: 'GET /consumer/delivery-assistance',
    shows: [{ requests: [] }, { requests: [{ request_id: 'r1', type: 'DELIVERY_COORDINATION', status: 'OPEN' }] }],
    send: 'POST /consumer/orders/o1/delivery-assistance',
    begin: [() => press('Ask for help with this delivery')],
    field: 'What do you need help with?',
    button: 'Send request',
  },
  'report of wrong tracking': {
    part: <ReportTrackingProblem orderId="o1" packageId="p1" />,
    list: 'GET /consumer/orders/o1/tracking-issues',
    shows: [{ issues: [] }, { issues: [{ issue_id: 'i1', package_id: 'p1', issue_type: 'WRONG_STATUS' }] }],
    send: 'POST /consumer/packages/p1/tracking-issues',
    begin: [() => press('Report a tracking problem'), choose('What looks wrong?', 'The status is wrong')],
    field: 'Describe it',
    button: 'Send report',
  },
  dispute: {
    part: <OrderTrust0154 orderId="o1" lines={[{ order_line_id: 'a' }]} />,
    list: 'GET /consumer/disputes',
    shows: [{ disputes: [] }, { disputes: [{ dispute_id: 'd1', dispute_type: 'DEFECTIVE', stage: 'Open' }] }],
    send: 'POST /consumer/orders/o1/disputes',
    begin: [choose('What is the problem?', 'The item does not work')],
    field: 'Describe what happened',
    button: 'Open dispute',
  },
  'safe place': {
    part: <SecureLocations0157 />,
    list: 'GET /consumer/secure-locations',
    shows: [{ locations: [] }, { locations: [{ location_id: 's1', name: '', type: 'RECEPTION' }] }],
    send: 'PUT /consumer/secure-locations',
    begin: [],
    field: 'Who can take your parcel?',
    button: 'Save place',
  },
};

it.each(Object.entries(FORMS))(
  'keeps what was corrected in a %s after a lost answer, and tells once the first words have arrived',
  async (_, { part, list, shows, send, begin, field, button }) => {
    const answers: Answers = { [list]: shows[0] };
    const { queries, calls } = await openPart(part, answers);
    for (const step of begin) await step();
    type(field, 'First words');
    answers[send] = () => {
      answers[list] = () => refusal(503, 'Busy');
      return refusal(504, 'Lost');
    };
    await press(button);
    screen.getByText(/may have gone through/);
    type(field, 'Corrected words');
    answers[list] = shows[1];
    await act(() => queries.refetchQueries());
    await settle();
    screen.getByText('Your first try went through. What you changed since was not sent.');
    expect(screen.getByLabelText(field)).toHaveProp('value', 'Corrected words');
    expect(calls(send)).toHaveLength(1);
  },
);

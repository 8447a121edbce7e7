import { fireEvent, render, screen } from '@testing-library/react-native';
import { press, settle } from '../testing';
import { PartnerApplicationEditor } from './PartnerApplicationEditor';
import { applicationServer } from './testing/applicationServer';

it('reads again after a failure, and saves and sends what is typed', async () => {
  const server = applicationServer({ kind: 'OPERATOR' }, 'OPERATOR');
  server.silence();
  render(<PartnerApplicationEditor applicationId="application-1" />);
  await settle();
  server.silence(false);
  await press('Try again');
  await press('Submit application');
  screen.getByText('Still needed: a name.');
  fireEvent.changeText(screen.getByLabelText('Your full name'), 'Ruth Akello');
  await press('Save');
  screen.getByText('Saved.');
  await press('Submit application');
  screen.getByText('Waiting for review');
});

it('says so when the application is gone', async () => {
  applicationServer();
  render(<PartnerApplicationEditor applicationId="application-2" />);
  await settle();
  screen.getByText('This application is no longer available.');
});

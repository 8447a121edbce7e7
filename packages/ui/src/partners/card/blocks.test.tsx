import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { useState } from 'react';
import { configureAccountKit } from '../../account/accountKitConfig';
import { NetworkUnavailableError } from '../../network/networkErrors';
import { press } from '../../testing';
import { applicationData } from '../save/applicationData';
import { partnerApplication } from '../testing/partnerRecords';
import { AgreementsBlock } from './AgreementsBlock';
import { PartnerInvitationCode } from './PartnerInvitationCode';
import { RejectedNextStep } from './RejectedNextStep';

it('lets nobody accept an agreement that they have not opened', async () => {
  const onAccept = jest.fn();
  const agreement = { kind: 'TERMS', title: 'Terms', version: '3', text: 'Be fair.', accepted: false };
  const block = (version: string) => (
    <AgreementsBlock
      application={partnerApplication({ agreements: [{ ...agreement, version }] })}
      onAccept={onAccept}
    />
  );
  render(block('3'));
  await press(/^I have read it/);
  expect(onAccept).not.toHaveBeenCalled();
  await press(/^Read/);
  screen.getByText('Be fair.');
  await press(/^Hide/);
  await press(/^I have read it/);
  expect(onAccept).toHaveBeenCalledWith('TERMS', '3');
  screen.rerender(block('4'));
  expect(screen.getByRole('button', { name: /^I have read it/ })).toBeDisabled();
});

function Code() {
  const [code, setCode] = useState('');
  return <PartnerInvitationCode kind="MERCHANT" value={code} onChange={setCode} />;
}

it('reads an invitation code that is typed in groups, and tells only of the one that was checked last', async () => {
  const request = async (_: string, { body }: { body?: unknown } = {}) => ({
    valid: (body as { code: string }).code === 'NAKATO24',
  });
  configureAccountKit({ app: 'MERCHANT', request, device: () => ({ label: 'Test', platform: 'android' }) });
  render(<Code />);
  const type = (text: string) => fireEvent.changeText(screen.getByLabelText('Invitation Code (optional)'), text);
  type('NAKATO 24');
  expect(applicationData('MERCHANT', { referralCode: 'NAKATO 24' })).toEqual({ referralCode: 'NAKATO24' });
  await press('Check code');
  screen.getByText('Invitation code accepted for this registration.');
  type('NAKATO245');
  type('NAKATO24');
  expect(screen.queryByText('Invitation code accepted for this registration.')).toBeNull();
});

const lost = new NetworkUnavailableError(undefined, true);
const refusal = Object.assign(new Error('Not possible.'), { status: 409 });

it('tells who types on while an appeal is sent that this was not', async () => {
  const refused = partnerApplication({ applicationId: 'late', status: 'REJECTED', decision: { nextStep: 'APPEAL' } });
  let arrive = (_?: unknown) => {};
  const request = () => new Promise<unknown>((resolve) => (arrive = resolve));
  configureAccountKit({ app: 'MERCHANT', request, device: () => ({ label: 'Test', platform: 'android' }) });
  render(<RejectedNextStep application={refused} onChange={jest.fn()} />);
  const type = (text: string) => fireEvent.changeText(screen.getByLabelText('Why should Marevo look again?'), text);
  type('That is my married name.');
  await press('Send appeal');
  type('That is my married name. I add the certificate.');
  await act(async () => arrive());
  screen.getByText(/What you changed since was not sent/);
});

it.each([
  ['a lost answer', lost, 'APPEAL_UNDER_REVIEW' as const, 1, 0],
  ['a lost call', lost, 'APPEAL' as const, 0, 1],
  ['a refusal since another one was sent before', refusal, 'APPEAL_UNDER_REVIEW' as const, 1, 1],
])('looks whether the appeal has arrived after %s', async (after, error, nextStep, readings, alerts) => {
  const refused = partnerApplication({ applicationId: after, status: 'REJECTED', decision: { nextStep: 'APPEAL' } });
  const onChange = jest.fn();
  configureAccountKit({
    app: 'MERCHANT',
    device: () => ({ label: 'Test', platform: 'android' }),
    request: async (_path, { method = 'GET' } = {}) => {
      if (method === 'GET') return [{ ...refused, decision: { nextStep } }];
      throw error;
    },
  });
  render(<RejectedNextStep application={refused} onChange={onChange} />);
  fireEvent.changeText(screen.getByLabelText('Why should Marevo look again?'), 'That is my married name.');
  await press('Send appeal');
  expect(onChange).toHaveBeenCalledTimes(readings);
  expect(screen.queryAllByRole('alert')).toHaveLength(alerts);
});

import { FIRST_TRY_ARRIVED } from '../../writes/records/RecordWrite';
import { applicationServer } from '../testing/applicationServer';
import { applicationWork } from './ApplicationWork';
import { applicationCalls } from './applicationCalls';

const open = (fields?: Parameters<typeof applicationServer>[0]) => {
  const server = applicationServer(fields);
  const work = applicationWork(server.current());
  return { server, work, calls: applicationCalls(work), shown: () => work.getView().values };
};
type Opened = ReturnType<typeof open>;
const mobile = { accountType: 'MOBILE_MONEY', provider: 'MTN', msisdn: '0701234567', accountHolderName: '' } as const;

it('goes on after a refused submit: the saved version is known', async () => {
  const { server, work, calls } = open();
  work.set('businessType', 'SHOP');
  await expect(calls.submit()).rejects.toThrow('Still needed: a name.');
  work.set('legalName', 'Nakato Grace');
  await calls.submit();
  expect(server.sent).toEqual(['PATCH ', 'POST /submit', 'PATCH ', 'POST /submit']);
  expect(work.getView().application.status).toBe('SUBMITTED');
});

describe('a lost answer to a save', () => {
  it('is looked up: the save counts, and typing goes on', async () => {
    const { server, work, shown } = open();
    work.set('legalName', 'Nakato ');
    server.loseAnswers();
    const saving = work.save();
    work.set('tradingName', 'Nakato Foods');
    await saving;
    expect(server.current().data).toEqual({ legalName: 'Nakato', tradingName: 'Nakato Foods' });
    expect(shown()).toEqual({ legalName: 'Nakato ', tradingName: 'Nakato Foods' });
    expect(work.isUnsaved()).toBe(false);
  });

  it.each(['Nakato Grace', ''])('is found by the next save, of "%s", when nothing could be read', async (name) => {
    const { server, work } = open();
    work.set('legalName', 'Nakato');
    server.loseAnswers();
    server.silence();
    await expect(work.save()).rejects.toThrow();
    work.set('legalName', name);
    await expect(work.save()).rejects.toThrow();
    server.silence(false);
    await work.save();
    expect(server.current().data.legalName ?? '').toBe(name);
    expect(work.getView().isChangedElsewhere).toBe(false);
  });
});

it('keeps what the user typed and takes the rest when somebody else has changed the application', async () => {
  const { server, work, shown } = open({ data: { legalName: 'Nakato', address: 'Ntinda' } });
  work.set('legalName', 'Nakato Grace');
  server.change({ data: { legalName: 'N. Grace', address: 'Bukoto' } });
  await expect(work.save()).rejects.toThrow('Changed meanwhile. Check and save again.');
  expect(shown()).toEqual({ legalName: 'Nakato Grace', address: 'Bukoto' });
  expect(server.current().data.legalName).toBe('N. Grace');
  await work.save();
  expect(server.current().data).toEqual({ legalName: 'Nakato Grace', address: 'Bukoto' });

  work.set('legalName', 'Somebody');
  await work.reload();
  expect(shown().legalName).toBe('Nakato Grace');
  expect(work.isUnsaved()).toBe(false);
});

it('lets no save that was waiting write over what somebody else has changed', async () => {
  const { server, work } = open({ data: { legalName: 'Nakato' } });
  work.set('legalName', 'Nakato G');
  server.change({ data: { legalName: 'N. Grace' } });
  const first = work.saveIfChanged();
  work.set('legalName', 'Nakato Grace');
  const results = await Promise.allSettled([first, work.saveIfChanged()]);
  expect(results.map(({ status }) => status)).toEqual(['rejected', 'rejected']);
  expect(server.current().data.legalName).toBe('N. Grace');
  await work.saveIfChanged();
  expect(server.current().data.legalName).toBe('Nakato Grace');
});

it('ends the warning of a change by somebody else also with a save whose answer was lost', async () => {
  const { server, work } = open({ data: { legalName: 'Nakato' } });
  work.set('legalName', 'Nakato Grace');
  server.change({ data: { legalName: 'N. Grace' } });
  await expect(work.save()).rejects.toThrow('Changed meanwhile. Check and save again.');
  server.loseAnswers();
  await work.save();
  expect(work.getView().isChangedElsewhere).toBe(false);
});

it('does not take a version that rose for another reason for a conflict', async () => {
  const { server, work } = open({ data: { legalName: 'Nakato' } });
  work.set('legalName', 'Nakato Grace');
  server.change({ reviewNote: 'Which street?' });
  await work.save();
  expect(server.current().data.legalName).toBe('Nakato Grace');
  expect(work.getView().application.reviewNote).toBe('Which street?');
});

it('takes over the keys of new places while the user types, and none for a place that came meanwhile', async () => {
  const { work, shown } = open();
  const [first, second] = [{ tradeName: 'Ntinda' }, { tradeName: 'Bukoto' }];
  work.set('merchants', [first, second]);
  const saving = work.save();
  work.set('merchants', [second, { tradeName: 'Kisenyi' }]);
  await saving;
  expect(shown().merchants).toEqual([{ key: 'place-2', tradeName: 'Bukoto' }, { tradeName: 'Kisenyi' }]);
});

it('adds no second payout account after a lost answer, even when nothing could be read and the form was left', async () => {
  const { server, calls } = open();
  server.loseAnswers();
  await calls.addPayout(mobile);
  const known = server.current();
  server.loseAnswers();
  server.silence();
  await expect(calls.addPayout(mobile)).rejects.toThrow();
  server.silence(false);
  const reopened = applicationWork(known);
  await applicationCalls(reopened).addPayout(mobile);
  expect(server.current().payoutAccounts).toHaveLength(2);
  expect(reopened.getView().application.payoutAccounts).toHaveLength(2);
});

it.each<[string, (work: Opened, isCorrected: boolean) => Promise<unknown>, boolean]>([
  [
    'a payout number',
    ({ calls }, is) => calls.addPayout({ ...mobile, msisdn: is ? '0701234568' : '0701234567' }),
    false,
  ],
  ['a better photo', ({ calls }, is) => calls.uploadDocument({ kind: 'ID', dataBase64: is ? 'BBBB' : 'AAAA' }), true],
  [
    'a name beside the submit',
    ({ work, calls }, is) => {
      if (is) work.set('legalName', 'Nakato Grace');
      return calls.submit();
    },
    false,
  ],
])('after a first try without an answer, %s is sent or said to be left', async (_, send, isSentOnTop) => {
  const opened = open();
  const { server, work } = opened;
  work.set('legalName', 'Nakato');
  await work.save();
  server.loseAnswers();
  server.silence();
  await expect(send(opened, false)).rejects.toThrow(/may have gone through/);
  server.silence(false);
  const outcome = await send(opened, true).then(
    () => 'sent',
    ({ message }) => message,
  );
  expect(outcome).toBe(isSentOnTop ? 'sent' : FIRST_TRY_ARRIVED);
  expect(server.sent).toHaveLength(isSentOnTop ? 3 : 2);
});

it('sends one write after another, and gives the form to one action', async () => {
  const { server, work, calls } = open({ data: { legalName: 'Nakato' } });
  work.set('address', 'Ntinda');
  const first = work.claim('save', work.save, 'Wait.');
  await expect(work.claim('save', work.save, 'Wait.')).rejects.toThrow('Wait.');
  await Promise.all([first, calls.addPayout(mobile), calls.submit()]);
  expect(server.sent).toEqual(['PATCH ', 'POST /payout-accounts', 'POST /submit']);
});

it('never goes back to an older record, and keeps unsaved words for the next opening', async () => {
  const { server, work } = open({ data: { legalName: 'Nakato' } });
  const old = server.current();
  work.set('legalName', 'Nakato Grace');
  await work.save();
  work.take(old);
  expect(work.getView().application.version).toBe(2);
  work.set('address', 'Ntinda');
  expect(applicationWork(old)).toBe(work);
  await work.save();
  expect(applicationWork(server.current())).not.toBe(work);
});

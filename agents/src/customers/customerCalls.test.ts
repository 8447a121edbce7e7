import { NetworkUnavailableError } from '@marevo/ui';
import { ApiError } from '@marevo/ui/client';
import { request } from '../session/request';
import { deleteCustomer } from './customerCalls';

jest.mock('../session/request', () => ({ ...jest.requireActual('../session/request'), request: jest.fn() }));

const amina = {
  reference: 'r1',
  customer: { display_name: 'Amina Nansubuga' },
  contact_phone: '+256772345678',
  address: 'Wandegeya',
};
const MAY_HAVE = expect.objectContaining({ message: expect.stringContaining('It may have gone through') });

const afterLostAnswer = async (call: () => Promise<unknown>, list: object) => {
  jest
    .mocked(request)
    .mockReset()
    .mockRejectedValueOnce(new NetworkUnavailableError(undefined, true))
    .mockResolvedValueOnce(list);
  return call().catch((error: unknown) => error);
};

it.each([
  ['one without the customer', { customers: [] }, undefined],
  ['one with the customer', { customers: [amina] }, MAY_HAVE],
  ['one with further pages', { customers: [], next: 'p2' }, MAY_HAVE],
])('after a lost answer a deletion counts by the list: %s', async (_, list, outcome) => {
  expect(await afterLostAnswer(() => deleteCustomer(amina), list)).toEqual(outcome);
});

it('takes a customer who is gone for deleted', async () => {
  jest.mocked(request).mockReset().mockRejectedValueOnce(new ApiError(404, 'Not found.'));
  await deleteCustomer(amina);
  expect(request).toHaveBeenCalledTimes(1);
});

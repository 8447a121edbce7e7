import { pickPhoto } from '@marevo/device';
import { choosePhoto, resetDevice } from '@marevo/device/testing';
import { act, render, screen } from '@testing-library/react-native';
import { pickImage } from '../media/pickImage';
import { press } from '../testing/taps';
import { customerTheme } from '../theme/themes';
import { AssistedFrame, assistedQueries } from './AssistedFrame';

beforeEach(resetDevice);

it('asks about a photo that is still made smaller, and not about a picker that was left open', async () => {
  const onExit = jest.fn();
  let finish: (photo: null) => void = () => undefined;
  jest.mocked(pickPhoto).mockReturnValueOnce(new Promise((resolve) => (finish = resolve)));
  render(
    <AssistedFrame
      theme={customerTheme}
      title="Amina"
      onExit={onExit}
      queries={assistedQueries()}
      lookup={() => undefined}
      baseUrl={String}
    />,
  );
  const picking = pickImage();
  await press('Back to Agent');
  expect(onExit).toHaveBeenCalledTimes(1);

  act(choosePhoto);
  await press('Back to Agent');
  expect(screen.getByText(/^The photo you have chosen is not sent yet/)).toBeOnTheScreen();
  expect(onExit).toHaveBeenCalledTimes(1);
  await press('Cancel');

  finish(null);
  await act(() => picking);
  await press('Back to Agent');
  expect(onExit).toHaveBeenCalledTimes(2);
});

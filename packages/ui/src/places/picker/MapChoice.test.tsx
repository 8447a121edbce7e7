import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { tapMap } from '../../testing';
import { MapChoice } from './MapChoice';

const KAMPALA = { latitude: 0.3136, longitude: 32.5811 };

it('takes the place that was tapped last, also where a busy phone has not drawn its mark yet', async () => {
  const onChoose = jest.fn();
  render(
    <MapChoice
      value={KAMPALA}
      token="pk.test"
      disabled={false}
      onMark={jest.fn()}
      onChoose={onChoose}
      testID="place"
    />,
  );
  tapMap('place-map');
  await act(async () => {
    tapMap('place-map', 200);
    fireEvent.press(screen.getByText('Use this place'));
  });
  expect(onChoose.mock.calls[0]?.[0].longitude).toBeGreaterThan(KAMPALA.longitude + 0.0001);
});

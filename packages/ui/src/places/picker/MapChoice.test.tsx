import { act, fireEvent, render, screen } from '@testing-library/react-native';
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
  const hidden = { includeHiddenElements: true };
  for (const { props } of screen.getAllByTestId(/^tile-/, hidden)) {
    fireEvent(screen.getByTestId(props.testID, hidden), 'load');
  }
  const map = screen.getByTestId('place-map');
  const touch = (left: number) => {
    const event = { nativeEvent: { pageX: left, pageY: 160, locationX: left, locationY: 160 } };
    fireEvent(map, 'responderGrant', event);
    fireEvent(map, 'responderRelease', event);
  };
  touch(160);
  await act(async () => {
    touch(200);
    fireEvent.press(screen.getByText('Use this place'));
  });
  expect(onChoose.mock.calls[0]?.[0].longitude).toBeGreaterThan(KAMPALA.longitude + 0.0001);
});

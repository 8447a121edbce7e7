import { fireEvent, render, screen } from '@testing-library/react-native';
import { KeptLine } from './KeptLine';

it('keeps the room of two lines once their text has gone', () => {
  const reason = 'Say whether you still have the original packaging.';
  const { rerender } = render(<KeptLine small>{reason}</KeptLine>);
  fireEvent(screen.getByText(reason), 'layout', { nativeEvent: { layout: { height: 38 } } });
  rerender(<KeptLine small />);
  expect(screen.toJSON()).toHaveProp('style', { minHeight: 38 });
});

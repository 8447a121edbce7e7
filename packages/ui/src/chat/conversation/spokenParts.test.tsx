import { render, screen } from '@testing-library/react-native';
import { SpokenOnArrival } from './messages/Arrivals';
import { TypingIndicator } from './TypingIndicator';

it.each([
  ['that an answer is on its way', <TypingIndicator key="1" label="Looking…" />],
  ['an answer without a bubble', <SpokenOnArrival key="2" id="1" />],
])('says %s: Android drops a live region that draws nothing', (_, part) => {
  render(part);
  expect(screen.toJSON()).toHaveProp('collapsable', false);
});

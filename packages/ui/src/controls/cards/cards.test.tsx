import { render, screen } from '@testing-library/react-native';
import { ThemedText } from '../text/ThemedText';
import { Badge } from './Badge';
import { InlineAlert } from './InlineAlert';

it('keeps the warning sign on alert badges alone', () => {
  render(
    <>
      <Badge tone="alert" icon="star">
        Stopped
      </Badge>
      <Badge tone="healthy">Running</Badge>
    </>,
  );
  expect(screen.getAllByTestId('warning-icon', { includeHiddenElements: true })).toHaveLength(1);
});

it('announces alerts at once and other messages when the reader is idle', () => {
  render(
    <>
      <InlineAlert
        testID="failed"
        tone="alert"
        title="Not sent"
        action={{ label: 'Send', onPress: jest.fn(), loading: true }}
      >
        {false}
      </InlineAlert>
      <InlineAlert testID="hint">Prices are those of this morning.</InlineAlert>
      <ThemedText accessibilityRole="alert">Not added.</ThemedText>
    </>,
  );
  expect(screen.getByTestId('failed')).toHaveProp('accessibilityLiveRegion', 'assertive');
  expect(screen.getByTestId('hint')).toHaveProp('accessibilityLiveRegion', 'polite');
  expect(screen.getByText('Not added.')).toHaveProp('accessibilityLiveRegion', 'assertive');
  // Beside a button the texts are read one by one: a role would have Android read them once more.
  expect(screen.getByTestId('failed')).not.toHaveProp('accessibilityRole');
  expect(screen.getByRole('button', { name: 'Send' })).toBeDisabled();
  expect(screen.getByTestId('failed')).toHaveTextContent('Not sentSend');
});

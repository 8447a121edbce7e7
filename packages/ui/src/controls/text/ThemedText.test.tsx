import { render, screen } from '@testing-library/react-native';
import { ThemeProvider } from '../../theme/ThemeProvider';
import { customerTheme } from '../../theme/themes';
import { ThemedText } from './ThemedText';

it('announces titles as headers unless it gets another role', () => {
  render(
    <>
      <ThemedText variant="title">Cart</ThemedText>
      <ThemedText variant="title" accessibilityRole="link">
        Orders
      </ThemedText>
      <ThemedText>Body</ThemedText>
    </>,
  );
  expect(screen.getAllByRole('header')).toEqual([screen.getByText('Cart')]);
  expect(screen.getByRole('link', { name: 'Orders' })).toBeTruthy();
});

it('keeps coloured tones readable and lets the caller style last', () => {
  render(
    <ThemeProvider theme={customerTheme}>
      <ThemedText tone="accent" style={{ fontSize: 20 }}>
        Price
      </ThemedText>
    </ThemeProvider>,
  );
  const text = screen.getByText('Price');
  expect(text).toHaveStyle({ color: '#9a4c3b', fontFamily: 'Plus Jakarta Sans', fontSize: 20 });
  expect(text).toHaveProp('maxFontSizeMultiplier', 2);
});

it('keeps an amount on one line, also in a text of several parts', () => {
  render(
    <ThemedText>
      Delivery {'today'}: {'UGX 5,000'}.
    </ThemedText>,
  );
  expect(screen.getByText('Delivery today: UGX\u00a05,000.', { normalizer: String })).toBeOnTheScreen();
});

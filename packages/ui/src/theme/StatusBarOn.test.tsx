import { act, render } from '@testing-library/react-native';
import { NativeModules } from 'react-native';
import { pudoPartnersTheme } from './pudoPartnersTheme';
import { StatusBarOn } from './StatusBarOn';
import { ThemeProvider } from './ThemeProvider';
import { customerTheme } from './themes';

/** What the phone was last told. */
const current = () => jest.mocked(NativeModules.StatusBarManager.setStyle).mock.lastCall?.[0];

it('follows the colour at the top of what is in front', () => {
  jest.useFakeTimers();
  const show = (...open: ('workspace' | 'shop')[]) => {
    const page = (
      <ThemeProvider theme={pudoPartnersTheme}>
        {open.includes('workspace') && <StatusBarOn color={pudoPartnersTheme.chrome} />}
        {open.includes('shop') && <ThemeProvider theme={customerTheme} />}
      </ThemeProvider>
    );
    if (view) view.rerender(page);
    else view = render(page);
    act(() => jest.runAllTimers());
    return current();
  };
  let view: ReturnType<typeof render> | undefined;
  expect(show()).toBe('dark-content');
  expect(show('workspace')).toBe('light-content');
  expect(show('workspace', 'shop')).toBe('dark-content');
  expect(show('workspace')).toBe('light-content');
});

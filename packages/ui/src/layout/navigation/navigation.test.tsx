import { render, screen } from '@testing-library/react-native';
import { Text } from 'react-native';
import { SafeAreaInsetsContext } from 'react-native-safe-area-context';
import { pudoPartnersTheme } from '../../theme/pudoPartnersTheme';
import { operationsTheme } from '../../theme/themes';
import { BottomNav } from './BottomNav';
import { NavShell } from './NavShell';
import { navColors } from './navColors';
import type { NavItem } from './navItem';
import { SideNav } from './SideNav';

const item = (label: string, more?: Partial<NavItem>): NavItem => ({
  key: label,
  label,
  icon: 'home',
  onPress: () => undefined,
  ...more,
});
const items = [item('Home', { active: true, count: 0 }), item('Orders', { count: 99 }), item('Chats', { count: 100 })];

it.each([BottomNav, SideNav])('shows counts up to 99 and none for 0', (Nav) => {
  render(<Nav items={items} />);
  expect(screen.getAllByText(/^\d+\+?$/).map((count) => count.props.children)).toEqual([99, '99+']);
});

it('is a tab list in the shell, and plain links alone', () => {
  render(<NavShell items={items} />);
  expect(screen.getByRole('tab', { name: /Home/ })).toBeSelected();
  expect(screen.getByRole('tab', { name: /Orders/ })).not.toBeSelected();
  render(<BottomNav items={items} />);
  expect(screen.getByRole('link', { name: /Home/ })).not.toBeSelected();
});

it('keeps header and navigation clear of the screen edges', () => {
  const shell = (
    <NavShell items={items} header={<Text>Header</Text>} headerColor="#123456">
      <Text>Content</Text>
    </NavShell>
  );
  const slot = () => screen.getByText('Header').parent?.parent;
  render(shell);
  expect(slot()).not.toHaveStyle({ backgroundColor: '#123456' });

  const insets = { top: 32, bottom: 24, left: 0, right: 10 };
  render(<SafeAreaInsetsContext.Provider value={insets}>{shell}</SafeAreaInsetsContext.Provider>);
  expect(slot()).toHaveStyle({ paddingTop: 32, backgroundColor: '#123456' });
  const bar = screen.UNSAFE_getAllByProps({ accessibilityRole: 'tablist' }).at(-1);
  expect(bar).toHaveStyle({ paddingBottom: 32, paddingLeft: 4, paddingRight: 14 });
});

it('takes its accent from the theme, or from the action colour where the theme has none', () => {
  expect(navColors(pudoPartnersTheme).indicator).toBe('#154240');
  expect(navColors(operationsTheme, 'surface').indicator).toBe('#cbe7e0');
});

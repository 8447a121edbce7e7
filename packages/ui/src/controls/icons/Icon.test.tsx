import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { ThemeProvider } from '../../theme/ThemeProvider';
import { deliveryPartnersTheme } from '../../theme/themes';
import { ICON_PICTURES_COMPLETE, Icon } from './Icon';
import { iconForCategory } from './iconForCategory';
import { ICON_GLYPHS } from './iconGlyphs';
import { ICON_IMAGES } from './iconImages';
import { ICON_NAMES, type IconName } from './iconNames';

const picture = () => screen.queryByTestId('icon-picture', { includeHiddenElements: true });
const drawn = async (icon: React.ReactElement) => {
  const { toJSON } = render(icon);
  await act(async () => undefined);
  return toJSON();
};

it('has a glyph and a picture for every name', () => {
  expect(new Set(ICON_NAMES).size).toBe(148);
  expect(Object.keys(ICON_GLYPHS)).toEqual(ICON_NAMES);
  expect(Object.keys(ICON_IMAGES)).toEqual(ICON_NAMES);
  expect(ICON_PICTURES_COMPLETE).toBe(true);
  for (const name of ICON_NAMES) {
    expect(ICON_GLYPHS[name]()).toBeDefined();
    expect(ICON_IMAGES[name]()).toBeDefined();
  }
});

it('draws a hidden picture in the text colour, and speaks once it has a label', () => {
  const icon = <Icon name="bell" testID="icon" />;
  render(<ThemeProvider theme={deliveryPartnersTheme}>{icon}</ThemeProvider>);
  expect(screen.queryByTestId('icon')).toBeNull();
  expect(picture()).toHaveProp('tintColor', deliveryPartnersTheme.text);
  expect(picture()).toHaveStyle({ width: 20, height: 20 });

  render(<Icon name="bell" accessibilityLabel="Alerts" />);
  expect(screen.getByRole('image', { name: 'Alerts' })).toBeTruthy();
});

it('draws the glyph when it is filled, and a price tag for an unknown name', async () => {
  expect(await drawn(<Icon name="star" fill="" />)).not.toEqual(await drawn(<Icon name="star" fill="none" />));
  const tag = await drawn(<Icon name="tag" fill="none" />);
  expect(await drawn(<Icon name={'constructor' as IconName} />)).toEqual(tag);
});

it('falls back to the glyph of a picture that cannot be loaded, until it shows another', () => {
  render(<Icon name="bell" testID="icon" />);
  fireEvent(screen.getByTestId('icon-picture', { includeHiddenElements: true }), 'error');
  expect(picture()).toBeNull();
  screen.rerender(<Icon name="cart" testID="icon" />);
  expect(picture()).toBeTruthy();
  screen.rerender(<Icon name="bell" testID="icon" />);
  expect(picture()).toBeNull();
});

it.each([
  ['Home & Kitchen', 'category-kitchen'],
  ['Health & Beauty', 'category-beauty'],
  ['Dishwashers', 'restaurant'],
  ['Scarves', 'category-auto'],
  ['Sportswear', 'category-fashion'],
  ['Garden tools', 'category-home'],
  ['Stationery', 'category-books'],
  ['General merchant', 'store'],
  ['General Merchandise', 'tag'],
  ['Pet food', 'category-food'],
  ['Pet', 'category-agro'],
  ['Petrol', 'tag'],
  ['Veterinary', 'category-agro'],
  ['', 'tag'],
])('%s shows as %s', (category, icon) => {
  expect(iconForCategory(category)).toBe(icon);
});

import { render, screen } from '@testing-library/react-native';
import { Image } from 'react-native';
import { pudoPartnersTheme } from '../theme/pudoPartnersTheme';
import { ThemeProvider } from '../theme/ThemeProvider';
import { customerTheme } from '../theme/themes';
import { Logo } from './Logo';
import { LOGO_IMAGE_URI } from './logoPictures/consumer';
import { OPERATIONS_LOGO_URI } from './logoPictures/operations';
import { PUDO_PARTNERS_LOGO_URI } from './logoPictures/pudo-partners';

it.each([
  ['agents', pudoPartnersTheme, PUDO_PARTNERS_LOGO_URI],
  ['customers', customerTheme, LOGO_IMAGE_URI],
  ['nobody in particular', undefined, OPERATIONS_LOGO_URI],
])('shows the mark of the app for %s', (_, theme, uri) => {
  render(theme ? <ThemeProvider theme={theme}>{<Logo />}</ThemeProvider> : <Logo />);
  expect(screen.UNSAFE_getByType(Image).props.source).toEqual({ uri });
  expect(screen.getByRole('header', { name: 'Marevo' })).toBeOnTheScreen();
});

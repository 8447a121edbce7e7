import { fireEvent, render, screen } from '@testing-library/react-native';
import { VisitStoreLink } from './VisitStoreLink';

const mockNavigate = jest.fn();
jest.mock('@react-navigation/native', () => ({ useNavigation: () => ({ navigate: mockNavigate }) }));

it('opens the store of a merchant, and is no link without one', () => {
  render(<VisitStoreLink merchantId=" m-1 " merchantName="Kato" />);
  fireEvent.press(screen.getByRole('link', { name: "Visit Kato's store" }));
  expect(mockNavigate).toHaveBeenCalledWith('Store', { merchantId: 'm-1' });

  screen.rerender(<VisitStoreLink merchantId="  " />);
  expect(screen.toJSON()).toBeNull();
});

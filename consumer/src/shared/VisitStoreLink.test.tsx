import { fireEvent, render, screen } from '@testing-library/react-native';
import { VisitStoreLink } from './VisitStoreLink';

const mockPush = jest.fn();
jest.mock('@react-navigation/native', () => ({ useNavigation: () => ({ push: mockPush }) }));

it('opens the store of a merchant, and is no link without one', () => {
  render(<VisitStoreLink merchantId=" m-1 " merchantName="Kato" />);
  fireEvent.press(screen.getByRole('link', { name: "Visit Kato's store" }));
  expect(mockPush).toHaveBeenCalledWith('Store', { merchantId: 'm-1' });

  screen.rerender(<VisitStoreLink merchantId="  " />);
  expect(screen.toJSON()).toBeNull();
});

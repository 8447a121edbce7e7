import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { Modal, StyleSheet, Text, View } from 'react-native';
import { SafeAreaInsetsContext } from 'react-native-safe-area-context';
import { AssistedFrame, assistedQueries } from '../../assisted/AssistedFrame';
import { customerTheme } from '../../theme/themes';
import { ConfirmButton } from './ConfirmButton';
import { ConfirmDialog } from './ConfirmDialog';
import { DialogSheet } from './DialogSheet';

const pressBack = () => fireEvent(screen.UNSAFE_getByType(Modal), 'requestClose');

it('takes no answer while the work runs, and no Back', () => {
  const onConfirm = jest.fn();
  const onCancel = jest.fn();
  const question = { open: true, title: 'Send it?', body: ['Costs ', 5], onConfirm, onCancel };
  const { rerender } = render(<ConfirmDialog {...question} busy />);
  expect(screen.getByText('Costs 5')).toBeVisible();
  fireEvent.press(screen.getByRole('button', { name: 'Cancel' }));
  fireEvent.press(screen.getByRole('button', { name: 'Saving…' }));
  pressBack();
  expect(onCancel).not.toHaveBeenCalled();
  expect(onConfirm).not.toHaveBeenCalled();
  rerender(<ConfirmDialog {...question} />);
  pressBack();
  expect(onCancel).toHaveBeenCalledTimes(1);
});

it('acts once for two quick taps on the answer, and again only after a new question', () => {
  const onPress = jest.fn();
  render(
    <ConfirmButton confirm={{ title: 'Sure?', body: 'It is final.' }} onPress={onPress}>
      Remove
    </ConfirmButton>,
  );
  const ask = () => fireEvent.press(screen.getByRole('button', { name: 'Remove' }));
  ask();
  pressBack();
  expect(screen.queryByText('Sure?')).toBeNull();
  expect(onPress).not.toHaveBeenCalled();

  ask();
  const answer = screen.getByRole('button', { name: 'Confirm' });
  act(() => {
    fireEvent.press(answer);
    fireEvent.press(answer);
  });
  expect(onPress).toHaveBeenCalledTimes(1);
  expect(screen.queryByText('Sure?')).toBeNull();
  ask();
  fireEvent.press(screen.getByRole('button', { name: 'Confirm' }));
  expect(onPress).toHaveBeenCalledTimes(2);
});

it("keeps clear of the status bar on a customer's screens, which need not", () => {
  const window = { top: 40, right: 0, bottom: 24, left: 0 };
  render(
    <SafeAreaInsetsContext value={window}>
      <AssistedFrame
        theme={customerTheme}
        title="Amina"
        onExit={jest.fn()}
        queries={assistedQueries()}
        lookup={() => undefined}
        baseUrl={String}
      >
        <DialogSheet width={300}>
          <Text>Sure?</Text>
        </DialogSheet>
      </AssistedFrame>
    </SafeAreaInsetsContext>,
  );
  const sheet = screen.UNSAFE_getByType(Modal).findAllByType(View)[0];
  expect(StyleSheet.flatten(sheet?.props.style).paddingTop).toBeGreaterThanOrEqual(window.top);
});

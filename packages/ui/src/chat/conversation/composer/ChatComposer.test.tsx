import { fireEvent, render, screen } from '@testing-library/react-native';
import type { ComponentProps } from 'react';
import { Dimensions, StyleSheet } from 'react-native';
import { ChatComposer } from './ChatComposer';

beforeAll(() => Dimensions.set({ window: { width: 400, height: 800, scale: 2, fontScale: 1 } }));

type Props = Partial<ComponentProps<typeof ChatComposer>>;

function compose(props: Props) {
  const onSend = jest.fn();
  const onChangeText = jest.fn();
  const all = { value: '', placeholder: 'Write', onSend, onChangeText, ...props };
  const { rerender } = render(<ChatComposer {...all} />);
  const box = () => screen.getByLabelText('Write');
  return { onSend, onChangeText, box, change: (more: Props) => rerender(<ChatComposer {...all} {...more} />) };
}

it.each<[string, Props, { sends: boolean; types: boolean }]>([
  ['a text', { value: 'Hello' }, { sends: true, types: true }],
  ['only spaces', { value: '  ' }, { sends: false, types: true }],
  ['photos without a text', { value: '  ', canSendEmpty: true }, { sends: true, types: true }],
  ['a blocked text', { value: 'Hello', sendBlocked: true }, { sends: false, types: true }],
  ['a locked text', { value: 'Hello', lockInput: true }, { sends: false, types: false }],
  ['a disabled composer', { value: 'Hello', canSendEmpty: true, disabled: true }, { sends: false, types: false }],
  ['a message on its way', { value: 'Hello', busy: true }, { sends: false, types: true }],
])('%s', (_, props, { sends, types }) => {
  const { onSend, onChangeText, box } = compose(props);
  fireEvent.press(screen.getByRole('button', { name: 'Send', disabled: !sends, busy: props.busy ?? false }));
  fireEvent(box(), 'submitEditing');
  expect(onSend).toHaveBeenCalledTimes(sends ? 2 : 0);
  fireEvent.changeText(box(), 'New');
  expect(onChangeText).toHaveBeenCalledTimes(types ? 1 : 0);
  // A phone closes the keyboard over a field that can't be edited, so only a disabled one is.
  expect(box()).toHaveProp('editable', !props.disabled);
});

it('grows with its text and shrinks when it is sent', () => {
  const { box, change } = compose({ value: 'Hello' });
  const height = () => StyleSheet.flatten(box().props.style).height;
  const textHeight = (value: number) =>
    fireEvent(box(), 'contentSizeChange', { nativeEvent: { contentSize: { width: 200, height: value } } });
  expect(height()).toBe(40);
  textHeight(61.5);
  expect(height()).toBe(62);
  textHeight(400);
  expect(height()).toBe(132);
  change({ value: '' });
  expect(height()).toBe(40);
});

it('says that a message is full: a phone cuts what is pasted', () => {
  const { change } = compose({ value: 'Hell', maxLength: 5 });
  expect(screen.queryByText(/^No more fits/)).toBeNull();
  change({ value: 'Hello' });
  screen.getByText(/^No more fits/);
});

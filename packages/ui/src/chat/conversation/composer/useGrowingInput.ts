import type { ComponentProps } from 'react';
import { useState } from 'react';
import type { TextInput } from 'react-native';

interface GrowingInputOptions {
  value: string;
  minHeight: number;
  maxHeight: number;
  /** Called by the keyboard's own send key, which leaves the keyboard open. */
  onSubmit: () => void;
}

type GrowingInputProps = Pick<
  ComponentProps<typeof TextInput>,
  'style' | 'onContentSizeChange' | 'onSubmitEditing' | 'submitBehavior' | 'returnKeyType' | 'onKeyPress'
>;

const ONE_LINE = 40;

/** The props that make a text box as high as its text, and let the keyboard send it. */
export function useGrowingInput({ value, minHeight, maxHeight, onSubmit }: GrowingInputOptions): GrowingInputProps {
  const [textHeight, setTextHeight] = useState(ONE_LINE);
  return {
    style: { height: value ? Math.min(maxHeight, Math.max(minHeight, textHeight)) : minHeight, maxHeight: '100%' },
    onContentSizeChange: ({ nativeEvent }) => setTextHeight(Math.ceil(nativeEvent.contentSize.height)),
    submitBehavior: 'submit',
    returnKeyType: 'send',
    onSubmitEditing: onSubmit,
  };
}

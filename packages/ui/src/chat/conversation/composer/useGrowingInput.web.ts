import type { TextStyle } from 'react-native';
import type { useGrowingInput as phone } from './useGrowingInput';

/** A browser sizes the box by itself, since it never reports that a text has become shorter. */
export const useGrowingInput: typeof phone = ({ minHeight, maxHeight, onSubmit }) => ({
  // Without `stretch`, the text would keep its height when its box has to shrink.
  style: { fieldSizing: 'content', alignSelf: 'stretch', minHeight, maxHeight } as TextStyle,
  onKeyPress: (event) => {
    const { key, shiftKey, isComposing } = event.nativeEvent as unknown as KeyboardEvent;
    if (key !== 'Enter' || shiftKey || isComposing) return;
    event.preventDefault();
    onSubmit();
  },
});

import { Button, Row, SearchField } from '@marevo/ui';
import { type ComponentProps, useReducer } from 'react';
import { Keyboard, StyleSheet } from 'react-native';

interface SearchRowProps extends Omit<ComponentProps<typeof SearchField>, 'search' | 'style'> {
  /** Run by the button and by the keyboard's search key. */
  onSubmit: () => void;
  button?: Pick<ComponentProps<typeof Button>, 'disabled' | 'about' | 'testID'> & {
    label?: string;
    /** Leaves more room for the box: only screen readers get the label. */
    isIconOnly?: boolean;
  };
}

/** A search box with its button beside it. */
export function SearchRow({ button: { label = 'Search', isIconOnly, ...button } = {}, ...field }: SearchRowProps) {
  const [searches, countSearch] = useReducer((count: number) => count + 1, 0);
  const search = () => {
    // The keyboard would cover what is found.
    Keyboard.dismiss();
    countSearch();
    field.onSubmit();
  };
  return (
    <Row gap={2}>
      <SearchField {...field} onSubmit={search} search={searches} style={styles.field} />
      <Button {...button} icon="search" size="sm" accessibilityLabel={isIconOnly ? label : undefined} onPress={search}>
        {!isIconOnly && label}
      </Button>
    </Row>
  );
}

// On a narrow phone the box gives way, so that the button stays on the screen.
const styles = StyleSheet.create({ field: { minWidth: 0 } });

import { StyleSheet } from 'react-native';
import { Button } from './Button';

interface UnfoldButtonProps {
  /** Whether what it unfolds is open. */
  expanded: boolean;
  onPress: () => void;
  /** What it is about, if other buttons say the same. */
  about?: string;
  children: string;
}

/** Only unfolds something below itself. It has no frame: what acts stands out beside it. */
export const UnfoldButton = (props: UnfoldButtonProps) => (
  <Button
    {...props}
    variant="secondary"
    size="sm"
    trailingIcon={props.expanded ? 'chevron-up' : 'chevron-down'}
    style={styles.button}
  />
);

const styles = StyleSheet.create({
  button: {
    borderColor: 'transparent',
    justifyContent: 'flex-start',
    // Its words begin where the texts around it do.
    marginLeft: -13,
  },
});

import { StyleSheet, View } from 'react-native';
import { Button } from '../../../controls/buttons/Button';
import { TOKENS } from '../../../theme/tokens';

interface PhotoSourceMenuProps {
  disabled: boolean;
  onChoose: (source: 'camera' | 'gallery') => void;
  onCancel: () => void;
}

/** Asks where the photo comes from. */
export function PhotoSourceMenu({ disabled, onChoose, onCancel }: PhotoSourceMenuProps) {
  return (
    <View style={styles.menu}>
      <Button variant="secondary" icon="camera" disabled={disabled} onPress={() => onChoose('camera')}>
        Take photo
      </Button>
      <Button variant="secondary" icon="upload" disabled={disabled} onPress={() => onChoose('gallery')}>
        Choose photo
      </Button>
      <Button variant="secondary" onPress={onCancel}>
        Cancel
      </Button>
    </View>
  );
}

const styles = StyleSheet.create({ menu: { flexDirection: 'row', flexWrap: 'wrap', gap: TOKENS.space[2] } });

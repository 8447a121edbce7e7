import { Icon } from '../../controls/icons/Icon';
import { useTheme } from '../../theme/ThemeProvider';
import { tintForeground } from '../../theme/tints';

/** Whether a paper or a point of the list is there. */
export function DoneMark({ isDone }: { isDone: boolean }) {
  const theme = useTheme();
  return isDone ? (
    <Icon name="check-circle" color={tintForeground(theme.primaryAction, theme)} accessibilityLabel="Done" />
  ) : (
    <Icon name="document" color={theme.textMuted} />
  );
}

import { Button } from '../../../controls/buttons/Button';
import { Badge } from '../../../controls/cards/Badge';
import type { SecuritySession } from '../../securityOverview';
import { SecurityDivider } from '../parts/SecurityDivider';
import { SecurityRow } from '../parts/SecurityRow';
import { sessionText } from '../securityTexts';

interface SessionRowProps {
  session: SecuritySession;
  /** The others have a line above them. */
  first: boolean;
  /** For the button that signs the device out. The row of the current device has none. */
  button: { loading: boolean; disabled: boolean; onPress: () => void };
}

export function SessionRow({ session, first, button }: SessionRowProps) {
  const { id, current } = session;
  return (
    <>
      {!first && <SecurityDivider />}
      <SecurityRow
        testID={current ? 'session-current' : `session-${id}`}
        {...sessionText(session)}
        trailing={
          current ? (
            <Badge tone="healthy">Current</Badge>
          ) : (
            <Button testID={`session-sign-out-${id}`} variant="secondary" size="sm" {...button}>
              Sign out
            </Button>
          )
        }
      />
    </>
  );
}

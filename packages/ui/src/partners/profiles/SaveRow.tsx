import { Button } from '../../controls/buttons/Button';
import { SaveOutcome } from '../fields/SaveOutcome';
import type { SaveState } from './useSave';

interface SaveRowProps {
  save: SaveState;
  label?: string;
  /** The profile, where a screen shows several. */
  about?: string;
}

/** Saves a form, and tells what came of it. */
export const SaveRow = ({ save: { busy, error, saved, run }, label = 'Save changes', about }: SaveRowProps) => (
  <>
    <SaveOutcome error={error} isSaved={saved} />
    <Button block size="lg" loading={busy} about={about} onPress={run} testID="profile-save">
      {label}
    </Button>
  </>
);

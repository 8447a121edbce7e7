import { Button } from '../../controls/buttons/Button';
import { AnswerAlert } from '../../layout/AnswerAlert';
import { SaveOutcome } from '../fields/SaveOutcome';
import type { SaveState } from './useSave';

interface SaveRowProps {
  save: SaveState;
  label?: string;
  /** Names the profile if a screen shows several. */
  about?: string;
}

/** Saves a form, and tells what came of it. */
export const SaveRow = ({
  save: { busy, error, saved, run, asksForPlace, confirmPlace },
  label = 'Save changes',
  about,
}: SaveRowProps) => (
  <>
    <SaveOutcome error={error} isSaved={saved} />
    {asksForPlace && (
      <AnswerAlert tone="alert" action={confirmPlace && { label: 'Yes, save it', onPress: confirmPlace }}>
        {confirmPlace
          ? 'You have changed the place. Is the pin on the map right?'
          : 'Choose the place on the map first.'}
      </AnswerAlert>
    )}
    <Button block size="lg" loading={busy} about={about} onPress={run} testID="profile-save">
      {label}
    </Button>
  </>
);

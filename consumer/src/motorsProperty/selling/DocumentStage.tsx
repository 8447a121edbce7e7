/*
 * Shows the stage in which a seller hands in private papers, along with the answers that belong to
 * them. The editor supplies answers, fold state and navigation, the papers hook tells what is
 * required and missing, and the photos object does the actual taking of a document. Vehicles
 * follow a stricter path than property: their answers must be saved before a paper is added, and
 * missing papers hold up the next stage. Property sellers may go on without any document.
 */
import { Button, Card, codeWords, LoadError, LoadingSkeleton, Stack, ThemedText } from '@marevo/ui';
import { isAssistedCommerce } from '../../api/clientSession';
import { PROPERTY_DOCUMENTS } from '../sellingWords/propertyFields';
import { AnswerControls, MoreQuestions, SaveButton, TextField } from './AnswerControl';
import { PhotoControls } from './PhotoControls';
import type { ListingEditor } from './useListingEditor';
import { type ListingPapers, useListingPapers } from './useListingPapers';
import type { ListingPhotos } from './useListingPhotos';

interface DocumentStageProps {
  editor: ListingEditor;
  photos: ListingPhotos;
}

/** The papers that only Marevo sees. */
export function DocumentStage({ editor, photos }: DocumentStageProps) {
  const { data, isVehicle, isGuided, isEditable, unfolded, unfold, goTo, work } = editor;
  const papers = useListingPapers(editor);
  // For a vehicle the button to go on stays disabled until isKnown, so a list that has not loaded
  // is not mistaken for one with nothing missing. After that missing[0] names the next paper to
  // add, one at a time.
  const { required, missing, isKnown, failure } = papers;
  // A problem with the answers takes precedence over the reminder to save. With neither, this is
  // false. For vehicles the same value shows or hides the save button and holds back the button to
  // go on.
  const unanswered = editor.stageProblem() ?? (editor.isUnsaved && 'Save your answers first.');
  // Any other relationship, including one not yet given, counts as not being the owner and brings
  // up the authority letter.
  const isOwner = data.listing.relationship_to_owner === 'OWNER';
  // Required papers are later put ahead of these, and a Set drops repeats. If REGISTRATION is
  // required and LOGBOOK is offered twice over, once as required too, the cards are still one for
  // each category.
  const offered = isVehicle ? vehiclePapers(isOwner, !!unfolded.places) : PROPERTY_DOCUMENTS;
  return (
    <>
      {isGuided && editor.wasComplete && isAssistedCommerce() && (
        <ThemedText>
          If Marevo has agreed to this listing, tap "Review listing", then "Put approved listing on sale".
        </ThemedText>
      )}
      <ThemedText variant="heading">{isVehicle ? 'Your logbook and papers' : 'Private property documents'}</ThemedText>
      {isVehicle && isEditable && (
        <>
          <ThemedText>Tell us about the logbook and any money owed.</ThemedText>
          <AnswerControls editor={editor} fields={['logbook_available', 'outstanding_finance']} />
          <MoreQuestions editor={editor} show="Add vehicle numbers (optional)" hide="Hide vehicle numbers">
            <AnswerControls editor={editor} fields={['registration_number', 'vin']} />
          </MoreQuestions>
          {unanswered && <SaveButton editor={editor} guided="Save answers" otherwise="Save answers" />}
        </>
      )}
      <ThemedText>
        {`Do not publish ${isVehicle ? 'your logbook as a vehicle photo' : 'ownership documents as property photos'}. Marevo reviews these files privately. Uploading a document is not ownership verification.`}
      </ThemedText>
      {!isVehicle && isEditable && <TitleReference editor={editor} />}
      {failure && <LoadError compact {...failure} />}
      {!isKnown && !failure && editor.online && <LoadingSkeleton rows={2} label="Loading the documents" />}
      {isVehicle && (
        <Button
          block
          variant="secondary"
          expanded={!!unfolded.places}
          onPress={() => unfold({ places: !unfolded.places })}
        >
          {unfolded.places ? 'Hide other papers' : 'Add other papers'}
        </Button>
      )}
      {[...new Set([...required, ...offered])].map((category) => (
        <PaperCard key={category} editor={editor} photos={photos} papers={papers} category={category} />
      ))}
      <Button
        block
        disabled={work.busy || (isVehicle && !isKnown)}
        // Only sellers of vehicles must add what is missing before they go on.
        waitsFor={
          isVehicle
            ? unanswered || (missing[0] !== undefined && `Add the document: ${codeWords(missing[0])}.`)
            : undefined
        }
        onPress={() => goTo(isGuided ? 'REVIEW' : 'STATUS')}
      >
        {isGuided ? 'Review listing' : 'Back to status'}
      </Button>
    </>
  );
}

/**
 * While folded, an owner is offered the logbook alone and anyone else also the authority letter.
 * Unfolding offers the full list to both.
 */
const vehiclePapers = (isOwner: boolean, isMore: boolean) =>
  isMore
    ? ['LOGBOOK', 'REGISTRATION', 'IMPORT_DOCUMENTS', 'SERVICE_RECORDS', 'AUTHORITY_LETTER']
    : ['LOGBOOK', ...(isOwner ? [] : ['AUTHORITY_LETTER'])];

/**
 * Property has no other save button in this stage, so the reference brings its own. It compares
 * with undefined, the mark of an unchanged answer, and not with emptiness, so a reference that was
 * cleared can be saved as well.
 */
const TitleReference = ({ editor }: { editor: ListingEditor }) => (
  <Card>
    <Stack gap={3}>
      <TextField editor={editor} field="title_reference" label="Title reference (private, if known)" />
      <Button
        variant="secondary"
        disabled={!editor.canSend || editor.unsaved.title_reference === undefined}
        loading={editor.work.running === 'save'}
        onPress={editor.save}
      >
        Save private reference
      </Button>
    </Stack>
  </Card>
);

interface PaperCardProps extends DocumentStageProps {
  papers: ListingPapers;
  category: string;
}

/**
 * One category of paper, with its state and the controls for adding it. Its checks cover the time
 * before the camera or gallery opens, so a seller learns what is in the way before choosing a
 * file.
 */
function PaperCard({ editor, photos, papers, category }: PaperCardProps) {
  const { isVehicle, isUnsaved, unsaved, unfolded, unfold, work } = editor;
  const { isKnown, required } = papers;
  const paper = papers.paperOf(category);
  const name = codeWords(category);
  const isRequired = required.includes(category);
  // The editor holds a single open place, so opening one card closes the one that was open before.
  const isOpen = unfolded.place === category;
  // A missing logbook or required vehicle paper shows its controls without a tap. Property papers
  // wait until their card is opened.
  const isAsked = isVehicle && papers.isMissing(category) && (isRequired || category === 'LOGBOOK');
  // Concerns vehicles only. Property has a narrower rule, checked in take: just an unsaved title
  // reference stands in the way, not other unsaved answers.
  const isUnanswered = isVehicle && (isUnsaved || editor.stageProblem() !== undefined);
  // Refusals carry the category so that the message can be tied to this card. The photos object is
  // reached only when neither check objects.
  const take = (source: 'camera' | 'gallery') => {
    if (isUnanswered) editor.refuse('Save your answers first.', category);
    else if (!isVehicle && unsaved.title_reference !== undefined)
      editor.refuse('Save or discard the private reference before adding a document.', category);
    else photos.takePaper(category, source);
  };
  return (
    <Card>
      <Stack gap={3}>
        <Stack gap={1}>
          <ThemedText variant="subheading">{isRequired ? `${name} · required` : name}</ThemedText>
          <ThemedText tone="muted">{isKnown ? statusOf(paper) : 'Checking documents'}</ThemedText>
        </Stack>
        <Button
          variant="secondary"
          disabled={work.busy}
          expanded={isOpen}
          about={name}
          onPress={() => unfold({ place: isOpen ? undefined : category })}
        >
          {isOpen ? 'Close' : 'Add document'}
        </Button>
        <PhotoControls
          editor={editor}
          photos={photos}
          place={category}
          name={name}
          isOpen={isOpen || isAsked}
          cannotTake={isUnanswered}
          onTake={take}
        />
      </Stack>
    </Card>
  );
}

/**
 * No paper reads as "Not submitted", which holds only once the papers are known. The card
 * therefore shows "Checking documents" until then instead of calling this.
 */
const statusOf = (paper: ReturnType<ListingPapers['paperOf']>) =>
  paper ? `Document submitted — ${codeWords(paper.reviewState)}` : 'Not submitted';

/*
 * Shows a card whose button opens and closes the booking of an advert. The hook runs once, in the
 * keyed inner component, and its view is passed down, so the fields, the progress and the failure
 * text all read the same state. The options and fields show until there is a draft; the progress
 * is added below them once the stage has gone past a quote. Failures are shown last, at whatever
 * stage they happened.
 */
import { AnswerAlert, Button, Card, errorMessage, InlineAlert, IntoView, Stack, ThemedText } from '@marevo/ui';
import { sessionRevision } from '../../api/clientSession';
import { HomeAdFields } from './HomeAdFields';
import { type HomeAdBookingView, type HomeAdProps, useHomeAd } from './useHomeAd';

/** Books a place on Home for a listing, paid by the tap. Another listing or sign-in starts it over. */
export const HomeAdBooking = (props: HomeAdProps) => (
  <Booking key={[props.vertical, props.listingId, sessionRevision()].join(' ')} {...props} />
);

/**
 * The hook sits below the key, so a new key mounts this again with an empty form and no quote. The
 * form and the stage live here and not in the folded part: closing the panel and opening it again
 * keeps what was typed.
 */
function Booking(props: HomeAdProps) {
  const view = useHomeAd(props);
  // While an action runs the button is disabled, so the panel can't be folded away before its
  // answer is shown.
  const { isOpen, toggle, busy, failure } = view;
  return (
    <Card>
      <Stack gap={3}>
        <Button variant="secondary" expanded={isOpen} disabled={busy} onPress={toggle}>
          {isOpen ? 'Close Home advertising' : 'Advertise on Home'}
        </Button>
        {isOpen && (
          <IntoView>
            <Stack gap={3}>
              <ThemedText tone="muted">
                Choose where your item will appear. Only valid taps are charged; the campaign must be approved before it
                runs.
              </ThemedText>
              <Placements view={view} />
              {view.stage.at !== 'editing' && view.stage.at !== 'quoted' && (
                <IntoView key={view.stage.at}>
                  <Progress view={view} />
                </IntoView>
              )}
              {failure && <AnswerAlert tone="alert">{failure}</AnswerAlert>}
            </Stack>
          </IntoView>
        )}
      </Stack>
    </Card>
  );
}

/** The places on sale, and the fields of the advert as long as it can be changed. */
function Placements({ view }: { view: HomeAdBookingView }) {
  // Undefined data means that nothing has been answered yet, while an empty list means that
  // nothing is on sale. The two are tested apart, so a failed or pending request never claims that
  // there is no advertising.
  const { data, online, isError, error, isFetching, refetch } = view.placements;
  // An ended or unconfirmed advert is not counted here, so its fields stay on screen. They are
  // locked while unconfirmed, and can be edited again once ended.
  const isMade = view.stage.at === 'draft' || view.stage.at === 'submitted';
  return (
    <>
      {!online && <InlineAlert tone="warning">Connect to the internet to advertise on Home.</InlineAlert>}
      {online && isError && (
        <AnswerAlert
          tone="alert"
          action={{ label: 'Retry advertising options', loading: isFetching, onPress: () => void refetch() }}
        >
          {errorMessage(error)}
        </AnswerAlert>
      )}
      {!data && isFetching && !isError && <ThemedText tone="muted">Checking advertising options…</ThemedText>}
      {data?.length === 0 && <ThemedText>No Home advertising is on sale in this section yet.</ThemedText>}
      {!!data?.length && !isMade && (
        <IntoView>
          <HomeAdFields view={view} placements={data} />
        </IntoView>
      )}
    </>
  );
}

/** How far the advert has come. */
function Progress({ view: { stage, canAct, running, submit, lookForDraft } }: { view: HomeAdBookingView }) {
  switch (stage.at) {
    case 'draft':
      return (
        <Stack gap={3}>
          <ThemedText>Draft created. Nothing is charged until approval and activation.</ThemedText>
          <ThemedText>{`Budget: ${stage.budgetText}`}</ThemedText>
          <Button block disabled={!canAct} loading={running === 'submit'} onPress={submit}>
            Submit for approval
          </Button>
        </Stack>
      );
    case 'submitted':
      return <AnswerAlert tone="success">Campaign submitted. Check "Your boosts" below for its status.</AnswerAlert>;
    case 'ended':
      return <InlineAlert tone="warning">This promotion has ended. Check its status.</InlineAlert>;
    // The look-up is the one way on from here: it leads to the draft if there is one, and
    // otherwise back to editing. If it fails, this stage stays and the button can be pressed
    // again.
    case 'unconfirmed':
      return (
        <Stack gap={3}>
          <InlineAlert tone="warning">
            Draft creation was not confirmed. Refresh your campaign list before starting another draft.
          </InlineAlert>
          <Button block disabled={!canAct} loading={running === 'look'} onPress={lookForDraft}>
            Refresh campaign list
          </Button>
        </Stack>
      );
    // Editing and quoted end up here; the fields show the quote themselves.
    default:
      return null;
  }
}

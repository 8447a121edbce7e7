/*
 * Shows a yes-or-no question in a card of its own, within another card, after a refusal, and while
 * its answer is being sent. There is no state and the handlers do nothing, so each sample stays in
 * the form it starts with.
 */
import { Card, Question } from '@marevo/ui';
import { Sample } from '../../frame/Sample';

/**
 * Spread before the other props, so a later one wins: the last sample takes both handlers from
 * here but turns busy to true.
 */
const answers = { busy: false, onYes: () => undefined, onNo: () => undefined };

export const Page = () => (
  <>
    <Sample name="In a card of its own">
      <Question
        {...answers}
        title="Agree to UGX 1,280,000 for these goods?"
        text="This fixes the price until it expires."
        yes="Yes, agree"
        no="Go back"
      />
    </Sample>
    <Sample name="Within a card, for good">
      <Card>
        <Question
          {...answers}
          plain
          title="Remove this list and all its saved goods?"
          yes="Yes, remove list"
          no="Keep list"
          variant="danger"
        />
      </Card>
    </Sample>
    <Sample name="Refused">
      <Question
        {...answers}
        title="Close this price request?"
        yes="Yes, close request"
        no="Keep request"
        failure="There is a newer price. Check it again."
      />
    </Sample>
    <Sample name="While it is sent">
      <Question {...answers} busy title="Cancel this order?" yes="Yes, cancel" no="Keep order" />
    </Sample>
  </>
);

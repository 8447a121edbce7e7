import { SupportContact } from '@marevo/consumer/parts';
import { Sample } from '../../frame/Sample';

/** Folded at first: open each to see its form. */
export const Page = () => (
  <>
    <Sample name="Questions to the assistant">
      <SupportContact />
    </Sample>
    <Sample name="The usual reasons">
      <SupportContact orderId="o" quickOrderHelp />
    </Sample>
    <Sample name="With a label of its own">
      <SupportContact orderId="o" quickOrderHelp buttonLabel="I need help" />
    </Sample>
  </>
);

import { Button } from '@marevo/ui';
import type { FormPart } from './listingForm';
import type { ListingFormView } from './useListingForm';

interface ShowMoreProps {
  view: Pick<ListingFormView, 'form' | 'toggle'>;
  part: FormPart;
  /** The words on the button that shows the part, and on the one that hides it. */
  show: string;
  hide: string;
}

/** Shows what few sellers need, and hides it again. */
export function ShowMore({ view: { form, toggle }, part, show, hide }: ShowMoreProps) {
  const isShown = form.shown[part] === true;
  return (
    <Button variant="secondary" size="sm" expanded={isShown} onPress={() => toggle(part)}>
      {isShown ? hide : show}
    </Button>
  );
}

import type { RegistrationCatalogue } from '../../../account/onboarding/applicationFormOptions';
import { toggled } from '../../fields/toggled';
import { activitiesOf, locationsOf, restaurantOnly, selectionOf } from '../draftReaders';
import type { RegistrationDraft, RegistrationLocation } from '../RegistrationDraft';
import type { SellingActivity } from '../sellingActivities';
import { withSelection } from '../withSelection';

const selected = (draft: RegistrationDraft) => ({
  activities: activitiesOf(draft),
  categoryIds: selectionOf(draft, 'activityCategoryIds'),
  detailIds: selectionOf(draft, 'activityDetailIds'),
});

/** What was chosen for one activity. */
export function chosenFor(draft: RegistrationDraft, activity: SellingActivity) {
  const { categoryIds, detailIds } = selected(draft);
  return { roots: categoryIds[activity] ?? [], details: detailIds[activity] ?? [] };
}

export function withActivity(draft: RegistrationDraft, activity: SellingActivity): RegistrationDraft {
  const now = selected(draft);
  return withSelection(draft, { ...now, activities: toggled(now.activities, activity) });
}

export function withChosen(
  draft: RegistrationDraft,
  activity: SellingActivity,
  { roots, details }: Partial<ReturnType<typeof chosenFor>>,
): RegistrationDraft {
  const now = selected(draft);
  return withSelection(draft, {
    ...now,
    categoryIds: roots ? { ...now.categoryIds, [activity]: roots } : now.categoryIds,
    detailIds: details ? { ...now.detailIds, [activity]: details } : now.detailIds,
  });
}

interface Tapped {
  activity: SellingActivity;
  id: string;
  catalogue: RegistrationCatalogue;
}

/** The draft after a tap on a category. A category that goes takes the finer ones below it with it. */
export function withRoot(draft: RegistrationDraft, { activity, id, catalogue }: Tapped): RegistrationDraft {
  const now = chosenFor(draft, activity);
  const roots = toggled(now.roots, id);
  const isBelow = (detail: string) => catalogue.details.some((one) => one.id === detail && roots.includes(one.rootId));
  return withChosen(draft, activity, { roots, details: now.details.filter(isBelow) });
}

/** The draft after a tap on a finer category. One that goes takes all below it with it. */
export function withDetail(draft: RegistrationDraft, { activity, id, catalogue }: Tapped): RegistrationDraft {
  const now = chosenFor(draft, activity).details;
  let details = toggled(now, id);
  if (now.includes(id)) {
    const isOrphan = (detail: string) =>
      catalogue.details.some(
        (one) => one.id === detail && one.parentId !== one.rootId && !details.includes(one.parentId),
      );
    while (details.some(isOrphan)) details = details.filter((detail) => !isOrphan(detail));
  }
  return withChosen(draft, activity, { details });
}

/** Sets one value of one place. A restaurant's area comes from its pin, or is chosen by hand. */
export function withPlaceValue(
  draft: RegistrationDraft,
  key: string | undefined,
  [name, value]: [string, unknown],
): RegistrationDraft {
  const changed = (place: RegistrationLocation): RegistrationLocation => ({
    ...place,
    ...(restaurantOnly(draft) &&
      ['latitude', 'longitude'].includes(name) && {
        cityId: '',
        wardId: '',
        restaurantAreaFallback: false,
        locationConfirmed: false,
      }),
    // The applicant has chosen the area by hand, and may have to correct it.
    ...(restaurantOnly(draft) && name === 'wardId' && { restaurantAreaFallback: true }),
    [name]: value,
  });
  return {
    ...draft,
    merchants: locationsOf(draft).map((place) => (place.key === key && place[name] !== value ? changed(place) : place)),
  };
}

/** The draft without a place. If a single place is left, it is paid as the business is. */
export function withoutPlace(draft: RegistrationDraft, key: string | undefined): RegistrationDraft {
  const places = locationsOf(draft);
  const merchants = places.filter((place) => place.key !== key);
  const isLastLeft = places.length === 2 && merchants.length === 1;
  return {
    ...draft,
    merchants,
    ...(isLastLeft && draft.payoutArrangement !== 'PER_MERCHANT' && { payoutArrangement: 'SHARED' }),
  };
}

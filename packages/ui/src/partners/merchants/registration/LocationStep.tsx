import { locationsOf } from '../draftReaders';
import { BusinessContacts } from './BusinessContacts';
import { RegistrationPlace } from './RegistrationPlace';
import { StepProblemAlert } from './StepProblemAlert';
import type { StepProps } from './useRegistration';

/** How to reach the business, and where it is. */
export function LocationStep({ registration, options }: StepProps) {
  return (
    <>
      <BusinessContacts registration={registration} />
      <StepProblemAlert problem={registration.problem} isHere={(text) => !text.startsWith('Location ')} />
      {locationsOf(registration.draft).map((place, index) => (
        <RegistrationPlace
          key={place.key ?? index}
          registration={registration}
          options={options}
          place={place}
          index={index}
        />
      ))}
    </>
  );
}

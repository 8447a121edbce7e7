import { FormProblem } from '../../account/FormProblem';
import { pickImage } from '../../media/pickImage';
import { errorMessage } from '../../network/errorMessage';

/** Lets the applicant choose the photo of a paper. If the phone refuses that, the picker's own words tell why. */
export const pickPaper = () =>
  pickImage().catch((error: unknown) => {
    throw new FormProblem(errorMessage(error));
  });

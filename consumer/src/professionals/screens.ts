import { mayHaveAssetVertical, needsAssetVertical } from '../motorsProperty/assetParams';
import type { ConsumerScreens } from '../navigation/ConsumerScreen';
import { comingLater } from '../navigation/comingLater';
import { needsId } from '../navigation/params/paramRules';

export const professionalScreens = {
  AssetProfessionals: { load: comingLater, accepts: needsAssetVertical },
  ProfessionalProfile: { load: comingLater, accepts: needsId('partnerId') },
  ProfessionalEnquiry: { load: comingLater, accepts: needsId('enquiryId') },
  BecomeProfessional: { load: comingLater, accepts: mayHaveAssetVertical },
  ProfessionalWorkspace: { load: comingLater },
} satisfies Partial<ConsumerScreens>;

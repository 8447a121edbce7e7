/*
 * Registers the professional screens by route name, each with a loader for its component. Where a
 * route takes parameters, its entry also names the ids among them and gives the check that accepts
 * or turns them down. The satisfies clause checks the entries against ConsumerScreens without
 * widening the type of this object.
 */
import { mayHaveAssetVertical, needsAssetVertical } from '../motorsProperty/assetParams';
import type { ConsumerScreens } from '../navigation/ConsumerScreen';
import { needsId } from '../navigation/params/paramRules';

export const professionalScreens = {
  AssetProfessionals: {
    // The import sits inside the function, so the screen's module is asked for only when load
    // runs.
    load: async () => (await import('./directory/AssetProfessionals')).AssetProfessionals,
    ids: ['vertical', 'listingId'],
    accepts: needsAssetVertical,
  },
  ProfessionalProfile: {
    load: async () => (await import('./profile/ProfessionalProfile')).ProfessionalProfile,
    ids: ['partnerId'],
    accepts: needsId('partnerId'),
  },
  ProfessionalEnquiry: {
    load: async () => (await import('./enquiry/ProfessionalEnquiry')).ProfessionalEnquiry,
    ids: ['enquiryId'],
    accepts: needsId('enquiryId'),
  },
  BecomeProfessional: {
    load: async () => (await import('./application/BecomeProfessional')).BecomeProfessional,
    ids: ['vertical', 'partnerId'],
    accepts: mayHaveAssetVertical,
  },
  ProfessionalWorkspace: {
    load: async () => (await import('./workspace/ProfessionalWorkspace')).ProfessionalWorkspace,
  },
} satisfies Partial<ConsumerScreens>;

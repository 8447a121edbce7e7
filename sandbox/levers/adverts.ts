/*
 * Moves a promotion of the world into the state that the call names, or into CANCELLED when it
 * names none.
 */
import type { OpenRoutes } from '../server/Family';
import { text } from '../server/fields';
import { Refusal } from '../server/Refusal';
import { adCampaignsIn } from '../services/adverts/campaigns';

export const levers: OpenRoutes = {
  // The newest promotion ends, or comes into another state.
  'POST /end-advert': ({ world, body }) => {
    const campaign = adCampaignsIn(world).find(({ id }) => !body.advert || id === body.advert);
    if (!campaign) throw new Refusal(404, 'This world has no such promotion.');
    campaign.state = text(body.state) || 'CANCELLED';
    // A promotion that becomes active again keeps its first start time, because ??= fills only a
    // missing one.
    if (campaign.state === 'ACTIVE') campaign.startedAt ??= world.timeIn(0);
    return { advert: campaign.id, state: campaign.state };
  },
};

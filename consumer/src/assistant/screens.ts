import { validFarmHomeParams } from '../farm/farmParams';
import { mayHaveAssetVertical } from '../motorsProperty/assetParams';
import type { ConsumerScreens } from '../navigation/ConsumerScreen';
import { comingLater } from '../navigation/comingLater';
import { needsId, paramsOf } from '../navigation/params/paramRules';
import { farmNavigationEnabled } from '../verticals/activeVerticals';

const isFarmQuestion = (params: unknown) =>
  farmNavigationEnabled() && validFarmHomeParams(params) && paramsOf(params).q === undefined;

export const assistantScreens = {
  Assistant: { load: comingLater },
  FarmAssistant: { load: comingLater, accepts: isFarmQuestion },
  AssetAssistant: { load: comingLater, accepts: mayHaveAssetVertical },
  AiCommerce: { load: comingLater },
  ContextChat: { load: comingLater, ids: ['conversationId'], accepts: needsId('conversationId') },
  Saved: { load: comingLater },
  MissionDetail: { load: comingLater, ids: ['missionId'], accepts: needsId('missionId') },
} satisfies Partial<ConsumerScreens>;

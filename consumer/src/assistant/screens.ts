/*
 * Maps each assistant screen to a function that imports its component when called, and to the
 * rules for its parameters. Four entries share one component and differ only in the parameters
 * they take.
 */
import { validFarmHomeParams } from '../farm/farmParams';
import { mayHaveAssetVertical } from '../motorsProperty/assetParams';
import type { ConsumerScreens } from '../navigation/ConsumerScreen';
import { needsId, paramsOf } from '../navigation/params/paramRules';
import { farmNavigationEnabled } from '../verticals/activeVerticals';

/**
 * Even an empty `q` is refused, since only undefined passes.
 */
const isFarmQuestion = (params: unknown) =>
  farmNavigationEnabled() && validFarmHomeParams(params) && paramsOf(params).q === undefined;

const loadAssistant = async () => (await import('./thread/Assistant')).Assistant;

export const assistantScreens = {
  Assistant: { load: loadAssistant, ids: ['conversationId'] },
  FarmAssistant: { load: loadAssistant, accepts: isFarmQuestion },
  AssetAssistant: { load: loadAssistant, accepts: mayHaveAssetVertical },
  AiCommerce: { load: loadAssistant },
  ContextChat: {
    load: async () => (await import('./contextChat/ContextChat')).ContextChat,
    ids: ['conversationId'],
    accepts: needsId('conversationId'),
  },
  Saved: { load: async () => (await import('./missions/saved/Saved')).Saved },
  MissionDetail: {
    // The import stays inside the function, so that listing the screen here does not load its
    // code.
    load: async () => (await import('./missions/MissionDetail')).MissionDetail,
    ids: ['missionId'],
    accepts: needsId('missionId'),
  },
} satisfies Partial<ConsumerScreens>;

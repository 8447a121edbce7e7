/** The assistant button under the name of this feature set, for the frame and for screens that place it themselves. */
export { AssistantFab as ConsumerAssistantFab } from '@marevo/ui';

import type { motorsRoleLabels, propertyRoleLabels, SellingActivity } from '../sellingActivities';
import type { ChoiceLook } from './ChoiceButton';

export const ACTIVITY_LOOKS: Record<SellingActivity, ChoiceLook & { title?: string }> = {
  RETAIL: {
    icon: 'store',
    title: 'Sell to customers',
    description: 'Sell products to people, including medicines and health products',
  },
  WHOLESALE: { icon: 'boxes', description: 'Sell stock in bulk to other businesses' },
  RESTAURANT: { icon: 'restaurant', description: 'Sell food and drinks' },
  MOTORS: { icon: 'category-auto', description: 'Sell vehicles' },
  PROPERTY: {
    icon: 'home',
    visual: { visual: 'HOME_LIST', width: 68, height: 56 },
    description: 'Sell land, houses or buildings',
  },
  FARM: { icon: 'category-agro', description: 'Sell crops, animals or farm supplies' },
  HEALTH: { icon: 'category-health', description: 'Sell medicines, medical equipment and health products' },
  BUILD: { icon: 'category-tools', description: 'Sell building materials, tools and construction supplies' },
};

export const MOTORS_ROLE_LOOKS: Record<keyof typeof motorsRoleLabels, ChoiceLook> = {
  DEALER: { icon: 'category-auto', description: 'Sell vehicles your business owns.' },
  BROKER: { icon: 'handshake', description: 'Sell vehicles for other owners.' },
};

export const PROPERTY_ROLE_LOOKS: Record<keyof typeof propertyRoleLabels, ChoiceLook> = {
  AGENT: {
    icon: 'handshake',
    visual: { visual: 'ROLE_AGENT', width: 76, height: 64 },
    description: 'Sell land or houses for other people.',
  },
  DEVELOPER: {
    icon: 'building',
    visual: { visual: 'ROLE_DEVELOPER', width: 76, height: 64 },
    description: 'Sell land or buildings from your own projects.',
  },
};

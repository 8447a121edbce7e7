import { manufacturer, modelName } from 'expo-device';
import { Platform } from 'react-native';

export type DeviceInfo = { platform: string; maker?: string; model?: string };

export const deviceInfo = (): DeviceInfo => ({
  platform: Platform.OS,
  maker: manufacturer ?? undefined,
  model: modelName ?? undefined,
});

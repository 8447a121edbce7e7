import { loadAppFonts } from '@marevo/device';
import { registerRootComponent } from 'expo';
import { Root } from './src/Root';
import { followAppState } from './src/session/queryCache';
import { startServices } from './src/session/startServices';

loadAppFonts();
startServices();
followAppState();
registerRootComponent(Root);

/*
 * Loads the fonts and starts the services, then registers Root as the app's root component.
 */
import { loadAppFonts } from '@marevo/device';
import { registerRootComponent } from 'expo';
import { Root } from './src/Root';
import { startServices } from './src/session/startServices';

loadAppFonts();
startServices();
registerRootComponent(Root);

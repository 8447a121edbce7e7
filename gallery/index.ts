/*
 * Starts the gallery by registering its root component with Expo.
 */
import { registerRootComponent } from 'expo';
import { Gallery } from './frame/Gallery';

registerRootComponent(Gallery);

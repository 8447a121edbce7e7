/*
 * Shows the shopping assistant's screen, with `onOpen` supplied by the surrounding frame.
 */
import { AiCommerce } from '@marevo/consumer/parts';
import { UnlinkedScreen } from '../../frame/UnlinkedScreen';

export const bare = true;

export const Page = () => <UnlinkedScreen>{(onOpen) => <AiCommerce onOpen={onOpen} />}</UnlinkedScreen>;

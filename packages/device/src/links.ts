import { Linking } from 'react-native';

export const links = {
  /** Opens an address in the system browser. */
  async open(address: string): Promise<void> {
    await Linking.openURL(address);
  },
  /** Opens the dialler with the number filled in. */
  async dial(number: string): Promise<void> {
    await Linking.openURL(`tel:${number}`);
  },
  /** The link that started the app. */
  opening: (): Promise<string | null> => Linking.getInitialURL(),
  /** Calls the listener for each link that arrives while the app runs, until the returned function is called. */
  onLink(listener: (link: string) => void): () => void {
    const subscription = Linking.addEventListener('url', ({ url }) => listener(url));
    return () => subscription.remove();
  },
};

import { Linking } from 'react-native';

type LinkHandler = (url: string) => void;

/** Collects links from now on. What the answer is given follows the last one so far, and every later one. */
export const queueDeepLinks = (): ((follow: LinkHandler) => Promise<void>) => {
  let waiting = Linking.getInitialURL().catch(() => null);
  let follow: LinkHandler = (url) => (waiting = Promise.resolve(url));
  Linking.addEventListener('url', ({ url }) => follow(url));
  return async (follower) => {
    const link = await waiting;
    follow = follower;
    if (link) follower(link);
  };
};

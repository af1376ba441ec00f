import { Linking } from 'react-native';

type LinkHandler = (url: string) => void;

export const queueDeepLinks = (): ((handler: LinkHandler) => Promise<void>) => {
  let lastLink = Linking.getInitialURL().catch(() => null);
  let handleLink: LinkHandler = (url) => (lastLink = Promise.resolve(url));
  Linking.addEventListener('url', ({ url }) => handleLink(url));
  return async (handler) => {
    const link = await lastLink;
    handleLink = handler;
    if (link) handler(link);
  };
};

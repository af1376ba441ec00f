import { Navigation } from '#/platform/navigation';

export const waitForNextScreen = (): Promise<void> =>
  new Promise((resolve) => {
    const listener = Navigation.events().registerComponentDidAppearListener(() => {
      listener.remove();
      resolve();
    });
  });

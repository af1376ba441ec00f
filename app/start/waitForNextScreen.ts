import { Navigation } from '#/platform/navigation';

/** Settles when the next screen stands. */
export const waitForNextScreen = (): Promise<void> =>
  new Promise((resolve) => {
    const listener = Navigation.events().registerComponentDidAppearListener(() => {
      listener.remove();
      resolve();
    });
  });

import { Navigation } from '#/platform/navigation/Navigation';

/**
 * The splash screen is in `public/index.html`, so that it appears before the app's code has loaded.
 * This removes it when the first screen appears.
 */
export const showSplash = (): void => {
  const appearance = Navigation.events().registerComponentDidAppearListener(() => {
    appearance.remove();
    document.getElementById('splash')?.remove();
  });
};

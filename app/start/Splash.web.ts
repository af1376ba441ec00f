import { Navigation } from '#/platform/navigation/Navigation';

/** The mark stands in public/index.html, so that it is there before the app. Goes once a screen has come. */
export const showSplash = (): void => {
  const appearance = Navigation.events().registerComponentDidAppearListener(() => {
    appearance.remove();
    document.getElementById('splash')?.remove();
  });
};

import { ScreenNames } from '#/config/ScreenNames';
import { Navigation } from '#/platform/navigation';

/** Asks for new terms in place of everything else: there is no way around them but signing out. */
export const showConsents = (): void => {
  const component = {
    name: ScreenNames.TERMS_AND_CONTITIONS,
    options: { topBar: { visible: false } },
  };
  void Navigation.setRoot({ root: { stack: { children: [{ component }] } } });
};

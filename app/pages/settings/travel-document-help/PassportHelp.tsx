import { DocumentHelp } from '#/components/content/document-help';
import { closeNavigationButton } from '#/config/tabs';
import { colors } from '#/config/theme';
import TranslateManager from '#/config/TranslateManager';

declare module '#/config/ScreenProps' {
  interface ScreenProps {
    MY_PROFILE_PASSPORT_HELP: NoProps;
  }
}

/** Where the number of a passport stands. */
const PassportHelp = () => (
  <DocumentHelp
    content={[
      { text: 'NATIVE_PRO_APP_TRAVELDOCS_TOOLTIP_PASSPORT_INFO' },
      { text: 'NATIVE_PRO_APP_TRAVELDOCS_PASSPORT_NUMBER_LOCATION' },
      { picture: 'TIMATIC_PASSPORT_HELP' },
    ]}
  />
);

PassportHelp.navigatorOptions = {
  get title() {
    return TranslateManager.get('NATIVE_PRO_APP_TRAVELDOCS_TOOLTIP_PASSPORT_HELP');
  },
};
PassportHelp.navigatorStyle = { navBarBackgroundColor: colors.QV_MEDIUM_BLUE_ALT };
PassportHelp.navigatorButtons = { rightButtons: [closeNavigationButton] };

export default PassportHelp;

import { DocumentHelp } from '#/components/content/document-help';
import { closeNavigationButton } from '#/config/tabs';
import { colors } from '#/config/theme';
import TranslateManager from '#/config/TranslateManager';

declare module '#/config/ScreenProps' {
  interface ScreenProps {
    MY_TRIPS_CHECK_IN_TIMATIC_PASSPORT_HELP: NoProps;
  }
}

/** Where the data of a passport stand. */
const PassportHelp = () => (
  <DocumentHelp
    content={[
      { text: 'NATIVE_CKI_APP_PASSPORT_TOOLTIP_PASSPORT_INFO' },
      { text: 'NATIVE_CKI_APP_PASSPORT_NUMBER_LOCATION' },
      { picture: 'TIMATIC_PASSPORT_HELP' },
    ]}
  />
);

PassportHelp.navigatorOptions = {
  get title() {
    return TranslateManager.get('NATIVE_CKI_APP_PASSPORT_TOOLTIP_HELP');
  },
};
PassportHelp.navigatorStyle = { navBarBackgroundColor: colors.QV_MEDIUM_BLUE_ALT };
PassportHelp.navigatorButtons = { rightButtons: [closeNavigationButton] };

export default PassportHelp;

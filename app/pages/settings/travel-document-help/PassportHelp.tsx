import { DocumentHelp } from '#/components/content/DocumentHelp';
import { screenBar } from '#/config/screenBar';
import { colors } from '#/config/theme';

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

PassportHelp.navigatorOptions = screenBar({
  title: 'NATIVE_PRO_APP_TRAVELDOCS_TOOLTIP_PASSPORT_HELP',
  hasCross: true,
});
PassportHelp.navigatorStyle = { navBarBackgroundColor: colors.QV_MEDIUM_BLUE_ALT };

export default PassportHelp;

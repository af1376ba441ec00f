import { DocumentHelp } from '#/components/content/DocumentHelp';
import { createTopBar } from '#/config/createTopBar';
import { colors } from '#/config/theme';

declare module '#/config/ScreenProps' {
  interface ScreenProps {
    MY_TRIPS_CHECK_IN_TIMATIC_PASSPORT_HELP: NoProps;
  }
}

const PassportHelp = () => (
  <DocumentHelp
    content={[
      { text: 'NATIVE_CKI_APP_PASSPORT_TOOLTIP_PASSPORT_INFO' },
      { text: 'NATIVE_CKI_APP_PASSPORT_NUMBER_LOCATION' },
      { image: 'TIMATIC_PASSPORT_HELP' },
    ]}
  />
);

PassportHelp.navigatorOptions = createTopBar({
  title: 'NATIVE_CKI_APP_PASSPORT_TOOLTIP_HELP',
  showClose: true,
});
PassportHelp.navigatorStyle = { navBarBackgroundColor: colors.QV_MEDIUM_BLUE_ALT };

export default PassportHelp;

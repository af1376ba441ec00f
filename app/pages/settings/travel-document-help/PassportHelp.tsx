import { DocumentHelp } from '#/components/content/DocumentHelp';
import { createTopBar } from '#/config/createTopBar';
import { colors } from '#/config/theme';

declare module '#/config/ScreenProps' {
  interface ScreenProps {
    MY_PROFILE_PASSPORT_HELP: NoProps;
  }
}

const PassportHelp = () => (
  <DocumentHelp
    content={[
      { text: 'NATIVE_PRO_APP_TRAVELDOCS_TOOLTIP_PASSPORT_INFO' },
      { text: 'NATIVE_PRO_APP_TRAVELDOCS_PASSPORT_NUMBER_LOCATION' },
      { image: 'TIMATIC_PASSPORT_HELP' },
    ]}
  />
);

PassportHelp.navigatorOptions = createTopBar({
  title: 'NATIVE_PRO_APP_TRAVELDOCS_TOOLTIP_PASSPORT_HELP',
  showClose: true,
});
PassportHelp.navigatorStyle = { navBarBackgroundColor: colors.QV_MEDIUM_BLUE_ALT };

export default PassportHelp;

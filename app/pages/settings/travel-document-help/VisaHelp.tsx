import { DocumentHelp } from '#/components/content/DocumentHelp';
import { createTopBar } from '#/config/createTopBar';
import { colors } from '#/config/theme';

declare module '#/config/ScreenProps' {
  interface ScreenProps {
    MY_PROFILE_VISA_HELP: NoProps;
  }
}

const VisaHelp = () => (
  <DocumentHelp
    content={[
      { text: 'NATIVE_PRO_APP_TRAVELDOCS_TOOLTIP_VISA_INFO' },
      { text: 'NATIVE_PRO_APP_TRAVELDOCS_VISA_NUMBER_LOCATION' },
      { image: 'TIMATIC_VISA_HELP_READY_LANE' },
      { text: 'NATIVE_PRO_APP_TRAVELDOCS_EXPRESS_VISA_NUMBER_LOCATION' },
      { image: 'TIMATIC_VISA_HELP_PASSPORT_RED' },
    ]}
  />
);

VisaHelp.navigatorOptions = createTopBar({
  title: 'NATIVE_TIMATIC_VISA_HELP_TITLE',
  showClose: true,
});
VisaHelp.navigatorStyle = { navBarBackgroundColor: colors.QV_MEDIUM_BLUE_ALT };

export default VisaHelp;

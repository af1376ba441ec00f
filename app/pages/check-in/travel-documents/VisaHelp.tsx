import { DocumentHelp } from '#/components/content/DocumentHelp';
import { createTopBar } from '#/config/createTopBar';
import { colors } from '#/config/theme';

declare module '#/config/ScreenProps' {
  interface ScreenProps {
    MY_TRIPS_CHECK_IN_TIMATIC_VISA_HELP: NoProps;
  }
}

const VisaHelp = () => (
  <DocumentHelp
    content={[
      { text: 'NATIVE_CKN_APP_SCAN_VISA_INFO_VISA_NUMBER_LOCATION' },
      { text: 'NATIVE_CKN_APP_SCAN_VISA_INFO_VISA_NUMBER' },
      { image: 'TIMATIC_VISA_HELP_READY_LANE' },
      { text: 'NATIVE_TIMATIC_VISA_HELP_RED_NUMBER_COPY' },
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

import { ButtonGeneral } from '#/components/controls/button-general';
import { Page } from '#/components/page/Page';
import { Text } from '#/components/text';
import { screenBar } from '#/config/screenBar';

declare module '#/config/ScreenProps' {
  interface ScreenProps {
    MY_TRIPS_RECEIPT: NoProps;
  }
}

const doNothing = () => undefined;

/** The screen MY_TRIPS_RECEIPT keeps the place of a trip's receipt. */
const Receipt = () => (
  <Page ground="white">
    <Text>Receipt content</Text>
    <ButtonGeneral onPress={doNothing}>Send Email</ButtonGeneral>
  </Page>
);

Receipt.navigatorOptions = screenBar({ title: 'NATIVE_PAGETITLE_MY_TRIPS_RECEIPT' });

export default Receipt;

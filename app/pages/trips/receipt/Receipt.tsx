import { ButtonGeneral } from '#/components/controls/button-general/ButtonGeneral';
import { Page } from '#/components/page/Page';
import { Text } from '#/components/text';
import { createTopBar } from '#/config/createTopBar';

declare module '#/config/ScreenProps' {
  interface ScreenProps {
    MY_TRIPS_RECEIPT: NoProps;
  }
}

const noop = () => undefined;

const Receipt = () => (
  <Page background="white">
    <Text>Receipt content</Text>
    <ButtonGeneral onPress={noop}>Send Email</ButtonGeneral>
  </Page>
);

Receipt.navigatorOptions = createTopBar({ title: 'NATIVE_PAGETITLE_MY_TRIPS_RECEIPT' });

export default Receipt;

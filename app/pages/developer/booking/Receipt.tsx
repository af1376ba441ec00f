/*
 * A bare receipt page with a heading and one filler sentence written in place, without props,
 * state or store; the top bar title alone is given as a text key.
 */
import { ButtonGeneral } from '#/components/controls/button-general/ButtonGeneral';
import { Page } from '#/components/page/Page';
import { Text } from '#/components/text';
import { createTopBar } from '#/config/createTopBar';

declare module '#/config/ScreenProps' {
  interface ScreenProps {
    BOOKING_RECEIPT: NoProps;
  }
}

const Receipt = () => (
  <Page background="white">
    <Text variant="heading">Receipt</Text>
    <Text>Lorem ipsum dolor sit amet, consectetur adipiscing elit.</Text>
    <ButtonGeneral onPress={() => undefined}>Send to Mail</ButtonGeneral>
  </Page>
);

Receipt.navigatorOptions = createTopBar({ title: 'NATIVE_PAGETITLE_BOOK_A_FLIGHT_RECEIPT' });

export default Receipt;

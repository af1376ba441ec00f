/*
 * Renders a fixed receipt page with a text and a button, and adds its screen name to the shared
 * ScreenProps type, so that typed navigation knows it.
 */
import { Button } from 'react-native';

import { Page } from '#/components/page/Page';
import { Text } from '#/components/text';
import { createTopBar } from '#/config/createTopBar';

declare module '#/config/ScreenProps' {
  interface ScreenProps {
    UPGRADE_RECEIPT: NoProps;
  }
}

const Receipt = () => (
  <Page background="white">
    <Text>Receipt content</Text>
    <Button title="Send Email" onPress={() => undefined} />
  </Page>
);

Receipt.navigatorOptions = createTopBar({ title: 'NATIVE_PAGETITLE_MY_TRIPS_UPGRADE_RECEIPT' });

export default Receipt;

import { Button } from 'react-native';

import { Page } from '#/components/page/Page';
import { Text } from '#/components/text';
import { createTopBar } from '#/config/createTopBar';

declare module '#/config/ScreenProps' {
  interface ScreenProps {
    EMERGENCY_EXIT_MODAL: NoProps;
  }
}

const FILLER = 'Lorem ipsum dolor sit amet, consectetur adipiscing elit. ';

const EmergencyExitModal = () => (
  <Page background="white">
    <Text>{FILLER.repeat(4)}</Text>
    <Button title="Keep the seat" onPress={() => undefined} />
    <Button title="Choose another seat" onPress={() => undefined} />
  </Page>
);

EmergencyExitModal.navigatorOptions = createTopBar({
  title: 'NATIVE_PAGETITLE_MY_TRIPS_CHECK_IN_SEAT_SELECTION_EMERGENCY_EXIT_MODAL',
  showClose: true,
});

export default EmergencyExitModal;

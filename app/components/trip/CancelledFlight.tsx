import { StyleSheet, View } from 'react-native';

import { ButtonGeneral } from '#/components/controls/button-general';
import { Notice } from '#/components/page/Notice';
import { useTexts } from '#/components/text';
import type { PNRUIModel } from '#/models/trips/PNRUIModel';

import { useFlightChange } from './flight-change';

/** Tells that the airline does not fly, and leads to another flight. */
export const CancelledFlight = ({ pnr }: { pnr: PNRUIModel }) => {
  const t = useTexts();
  const { change, question } = useFlightChange(pnr);
  return (
    <View style={styles.column}>
      <Notice kind="failure" title={t('NATIVE_HOME_CANCELED')}>
        {t('NATIVE_HOME_CANCELED_TEXT')}
      </Notice>
      <ButtonGeneral onPress={change} requireInternet size="big">
        {t('NATIVE_FLIGHT_DETAIL_CHANGE_FLIGHT')}
      </ButtonGeneral>
      {question}
    </View>
  );
};

const styles = StyleSheet.create({ column: { gap: 12 } });

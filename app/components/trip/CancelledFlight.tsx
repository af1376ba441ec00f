import { StyleSheet, View } from 'react-native';
import { useDispatch } from 'react-redux';

import { ButtonGeneral } from '#/components/controls/button-general';
import { Notice } from '#/components/page/Notice';
import { useTexts } from '#/components/text';
import { changeReservation } from '#/flows/actions/changeReservation';
import type { PNRUIModel } from '#/models/trips/PNRUIModel';
import type { AppDispatch } from '#/store/asyncActions';

/** Tells that the airline does not fly, and leads to another flight. */
export const CancelledFlight = ({ pnr }: { pnr: PNRUIModel }) => {
  const t = useTexts();
  const dispatch = useDispatch<AppDispatch>();
  return (
    <View style={styles.column}>
      <Notice kind="failure" title={t('NATIVE_HOME_CANCELED')}>
        {t('NATIVE_HOME_CANCELED_TEXT')}
      </Notice>
      <ButtonGeneral onPress={() => dispatch(changeReservation(pnr))} requireInternet size="big">
        {t('NATIVE_FLIGHT_DETAIL_CHANGE_FLIGHT')}
      </ButtonGeneral>
    </View>
  );
};

const styles = StyleSheet.create({ column: { gap: 12 } });

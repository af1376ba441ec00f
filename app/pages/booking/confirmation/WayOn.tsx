import { StyleSheet, View } from 'react-native';

import { ButtonGeneral } from '#/components/controls/button-general';
import { Notice } from '#/components/page/Notice';
import { PageFooter } from '#/components/page/PageFooter';
import { useTexts } from '#/components/text';

import { showTrips } from './useWayOut';

interface Props {
  isPaid: boolean;
  /** It could not be read, and nothing can be done for it yet. */
  isMissing: boolean;
  /** The payment is about to open. */
  isStarting: boolean;
  pay: () => void;
}

/** To the trips, and to the payment where one is due. */
export const WayOn = ({ isPaid, isMissing, isStarting, pay }: Props) => {
  const t = useTexts();
  return (
    <PageFooter>
      {isMissing && <Notice kind="warning">{t('NATIVE_BOOKING_CONFIRMATION_TRIP_MISSING')}</Notice>}
      {isPaid ? (
        <ButtonGeneral size="big" onPress={showTrips}>
          {t('NATIVE_BOOKING_CONFIRMATION_TO_TRIPS')}
        </ButtonGeneral>
      ) : (
        <View style={styles.buttons}>
          <ButtonGeneral
            type="outline"
            color="QV_LIGHT_BLUE"
            onPress={showTrips}
            style={styles.button}
          >
            {t('NATIVE_BOOKING_CONFIRMATION_TO_TRIPS')}
          </ButtonGeneral>
          <ButtonGeneral requireInternet isLoading={isStarting} onPress={pay} style={styles.button}>
            {t('NATIVE_MY_TRIPS_ON_HOLD_PAY')}
          </ButtonGeneral>
        </View>
      )}
    </PageFooter>
  );
};

const styles = StyleSheet.create({
  buttons: { flexDirection: 'row', gap: 12 },
  button: { flex: 1 },
});

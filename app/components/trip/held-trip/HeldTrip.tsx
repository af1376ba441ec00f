import { StyleSheet, View } from 'react-native';
import { useDispatch, useSelector } from 'react-redux';

import { ButtonGeneral } from '#/components/controls/button-general';
import { useWork } from '#/components/controls/touchable/useWork';
import { Icon } from '#/components/controls/icon';
import { IconPadLock } from '#/components/controls/svg-icons';
import { Text, useTexts } from '#/components/text';
import { showBookingTab } from '#/config/showBookingTab';
import { payHeldTrip } from '#/flows/actions/payHeldTrip';
import { getHoursLeft } from '#/models/trips/onHold';
import { useScreenId } from '#/platform/navigation';
import type { AppDispatch } from '#/store/asyncActions';
import { callContactCenter } from '#/store/callContactCenter';
import { checkIsSignedIn } from '#/store/sessionSelectors';
import { getTripStatus } from '#/store/trips/tripStatus';
import { useTimed } from '#/store/trips/useTimed';

import { describeHold } from './describeHold';

interface Props {
  pnrCode: string;
  legCode: string;
}

/** Of a booking that is not paid: how long it is held, and what to do now. */
export const HeldTrip = ({ pnrCode, legCode }: Props) => {
  const t = useTexts();
  const dispatch = useDispatch<AppDispatch>();
  const componentId = useScreenId();
  const isMember = useSelector(checkIsSignedIn);
  const { pnrStatus, manageStatus, hoursLeft } = useTimed((state) => {
    const status = getTripStatus(state, pnrCode);
    return { ...status, hoursLeft: getHoursLeft(status) };
  });
  const { title, text, button, action } = describeHold({
    pnrStatus,
    manageStatus,
    hoursLeft,
    isMember,
  });
  const values = { varOneText: hoursLeft ?? '' };

  const [isStarting, startPayment] = useWork(() =>
    dispatch(payHeldTrip({ componentId, pnrCode, legCode })),
  );
  const actions = {
    pay: startPayment,
    call: () => dispatch(callContactCenter()),
    book: showBookingTab,
  };

  return (
    <View style={styles.offer}>
      <View style={styles.row}>
        {pnrStatus === 'ON_HOLD_FARELOCK' ? (
          <IconPadLock width={24} height={24} />
        ) : (
          <Icon name="CLOCK" color="QV_ORANGE" size={24} lineHeight={26} />
        )}
        <View style={styles.words}>
          <Text variant="title" level={3}>
            {t(title, values)}
          </Text>
          <Text tone="quiet">{t(text, values)}</Text>
        </View>
      </View>
      <ButtonGeneral
        accessibilityLabel={`${t(button)}: ${pnrCode}`}
        isLoading={isStarting}
        onPress={actions[action]}
        requireInternet={action === 'pay'}
        size="big"
      >
        {t(button)}
      </ButtonGeneral>
    </View>
  );
};

const styles = StyleSheet.create({
  offer: { gap: 16 },
  row: { flexDirection: 'row', gap: 12 },
  words: { flex: 1, gap: 4 },
});

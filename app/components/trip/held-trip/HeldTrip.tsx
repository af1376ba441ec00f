import { StyleSheet, View } from 'react-native';
import { useDispatch, useSelector } from 'react-redux';

import { ButtonGeneral } from '#/components/controls/button-general';
import { useWork } from '#/components/controls/touchable/useWork';
import { Icon } from '#/components/controls/icon';
import { IconPadLock } from '#/components/controls/svg-icons';
import { Text, useTexts } from '#/components/text';
import { handleFormat } from '#/config/dates';
import { showBookingTab } from '#/config/showBookingTab';
import { colors } from '#/config/theme';
import { payHeldTrip } from '#/flows/actions/payHeldTrip';
import { useScreenId } from '#/platform/navigation';
import type { AppDispatch, RootState } from '#/store/asyncActions';
import { findPaidAgain } from '#/store/purchases/paidAgain';
import { usePurchaseStatus } from '#/store/purchases/purchaseStatus';
import { checkIsSignedIn } from '#/store/sessionSelectors';
import { useConfig } from '#/store/storeHooks';

import { RoundPicture } from '../destination-pictures/DestinationPicture';
import { describeHold } from './describeHold';

interface Props {
  pnrCode: string;
  legCode: string;
  /** Where the trip goes: its picture stands before the words. Without it they stand on a band of their own. */
  destination?: string;
}

const PICTURE = 60;

/** Of a booking that is not paid: how long it is held, and what to do now. */
export const HeldTrip = ({ pnrCode, legCode, destination }: Props) => {
  const t = useTexts();
  const dispatch = useDispatch<AppDispatch>();
  const componentId = useScreenId();
  const isMember = useSelector(checkIsSignedIn);
  const status = usePurchaseStatus(pnrCode);
  const held = status.kind === 'held' ? status : undefined;
  const paidAgain = useSelector((state: RootState) => findPaidAgain(state, pnrCode));
  const { title, text, action } = describeHold(status, isMember, paidAgain);
  const { hoursLeft, until } = held ?? {};
  const market = useConfig();
  const lastCall = until ? 'NATIVE_HOME_PNR_ONHOLD_DTE_UNTIL' : 'NATIVE_HOME_PNR_ONHOLD_DTE_DESC';
  const values = {
    varOneText: hoursLeft ?? 0,
    limitTime: handleFormat({ date: until, ...market }),
    code: paidAgain ?? '',
  };

  const pay = paidAgain ? 'NATIVE_MY_TRIPS_ON_HOLD_AGAIN_PAY' : 'NATIVE_MY_TRIPS_ON_HOLD_PAY';
  const button = t(action === 'pay' ? pay : 'NATIVE_HOME_PNR_ONHOLD_BOOK');
  const [isStarting, startPayment] = useWork(() =>
    dispatch(payHeldTrip({ componentId, pnrCode, legCode })),
  );
  const sign =
    held?.reason === 'fare-lock' ? (
      <IconPadLock width={24} height={24} />
    ) : (
      // The airline keeps the price for a member; a guest's booking waits.
      <Icon
        name={held && isMember ? 'LOCK' : 'PENDING'}
        color="QV_ORANGE"
        size={20}
        lineHeight={22}
      />
    );

  return (
    <View style={styles.offer}>
      <View style={[styles.row, !destination && styles.band]}>
        {destination && <RoundPicture airportCode={destination} size={PICTURE} />}
        {!destination && sign}
        <View style={styles.words}>
          <View style={styles.title}>
            {destination && sign}
            <Text variant="title" level={3} style={styles.words}>
              {t(title, values)}
            </Text>
          </View>
          <Text tone="quiet">{t(text, values)}</Text>
          {!isMember && !paidAgain && hoursLeft !== undefined && (
            <Text variant="strong" tone="late">
              {t(hoursLeft > 1 ? 'NATIVE_MY_TRIPS_ON_HOLD_AVAILABLE_TITLE' : lastCall, values)}
            </Text>
          )}
        </View>
      </View>
      {action && (
        <ButtonGeneral
          accessibilityLabel={`${button}: ${pnrCode}`}
          isLoading={isStarting}
          onPress={action === 'pay' ? startPayment : showBookingTab}
          requireInternet={action === 'pay'}
          size="big"
          {...(paidAgain && { type: 'outline', color: 'QV_LIGHT_BLUE' })}
        >
          {button}
        </ButtonGeneral>
      )}
    </View>
  );
};

const styles = StyleSheet.create({
  offer: { gap: 16 },
  row: { flexDirection: 'row', gap: 12 },
  band: { padding: 12, borderRadius: 12, backgroundColor: colors.QV_CREAM },
  words: { flex: 1, gap: 4 },
  title: { flexDirection: 'row', gap: 8 },
});

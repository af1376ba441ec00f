import { StyleSheet, View } from 'react-native';
import { useDispatch, useSelector } from 'react-redux';

import { ButtonGeneral } from '#/components/controls/button-general/ButtonGeneral';
import { useAsyncCallback } from '#/components/controls/touchable/useAsyncCallback';
import Icon from '#/components/controls/icon/Icon';
import { IconPadLock } from '#/components/controls/svg-icons';
import { CashReferences } from '#/components/payment/CashReferences';
import { removeBoldMarkup, Text, useTranslations } from '#/components/text';
import { handleFormat } from '#/config/dates';
import { showBookingTab } from '#/config/showBookingTab';
import type { TranslationKey } from '#/config/texts/translationKeys';
import { colors } from '#/config/theme';
import { payHold } from '#/flows/actions/payHold';
import { isPurchaseVoid } from '#/models/purchases/purchaseStatus';
import { useScreenId } from '#/platform/navigation';
import type { AppDispatch, RootState } from '#/store/asyncActions';
import { findPaidDuplicateTrip } from '#/store/purchases/findPaidDuplicateTrip';
import { usePurchaseStatus } from '#/store/purchases/purchaseStatus';
import { checkIsSignedIn } from '#/store/sessionSelectors';
import { useConfig } from '#/store/storeHooks';

import { RoundDestinationImage } from '../destination/DestinationImage';
import { getHoldOffer } from './getHoldOffer';

interface Props {
  pnrCode: string;
  legCode: string;
  /**
   * Airport code. With it, an image of the destination is beside the text. Without it, the text has
   * a colored background.
   */
  destination?: string;
}

const IMAGE_SIZE = 60;

export const HoldNotice = ({ pnrCode, legCode, destination }: Props) => {
  const t = useTranslations();
  const dispatch = useDispatch<AppDispatch>();
  const componentId = useScreenId();
  const isMember = useSelector(checkIsSignedIn);
  const status = usePurchaseStatus(pnrCode);
  const hold = status.kind === 'held' ? status : undefined;
  const paidPnrCode = useSelector((state: RootState) => findPaidDuplicateTrip(state, pnrCode));
  const { title, text, action } = getHoldOffer(status, { isMember, paidPnrCode });
  const { hoursLeft, until } = hold ?? {};
  const market = useConfig();
  const lastCall = until ? 'NATIVE_HOME_PNR_ONHOLD_DTE_UNTIL' : 'NATIVE_HOME_PNR_ONHOLD_DTE_DESC';
  const values = {
    varOneText: hoursLeft ?? 0,
    limitTime: handleFormat({ date: until, ...market }),
    code: paidPnrCode ?? '',
  };
  // Texts of the airline can mark the hours: "**!{varOneText} hours**".
  const translate = (key: TranslationKey) =>
    removeBoldMarkup(t(key, values)).replace(/!(?=\S)/, '');

  const payKey = paidPnrCode ? 'NATIVE_MY_TRIPS_ON_HOLD_AGAIN_PAY' : 'NATIVE_MY_TRIPS_ON_HOLD_PAY';
  const isFareLockExpired = status.kind === 'expired' && status.reason === 'fare-lock';
  const bookKey = isFareLockExpired ? 'NATIVE_CTA_FL_BOOKING_BA' : 'NATIVE_HOME_PNR_ONHOLD_BOOK';
  const button = t(action === 'pay' ? payKey : bookKey);
  const [isStarting, startPayment] = useAsyncCallback(() =>
    dispatch(payHold({ componentId, pnrCode, legCode })),
  );
  const isExpired = isPurchaseVoid(status);
  // The padlock stands for a guaranteed price, which only members have.
  const statusIcon =
    isMember && (hold || isExpired) ? (
      <IconPadLock width={24} height={24} />
    ) : (
      <Icon name="PENDING" color="QV_ORANGE" size={20} lineHeight={22} />
    );
  const hasBadge = !isMember || !hold || hold.reason === 'fare-lock';

  return (
    <View style={styles.offer}>
      <View style={[styles.row, !destination && styles.band]}>
        {destination ? (
          <View aria-hidden style={isExpired && styles.expired}>
            <RoundDestinationImage airportCode={destination} size={IMAGE_SIZE} />
            {hasBadge && <View style={styles.badge}>{statusIcon}</View>}
          </View>
        ) : (
          statusIcon
        )}
        <View style={styles.text}>
          <Text variant="title" level={3} tone={isExpired ? 'secondary' : 'default'}>
            {translate(title)}
          </Text>
          <Text tone="secondary">{translate(text)}</Text>
          {!isMember && !paidPnrCode && hoursLeft !== undefined && (
            <Text variant="strong" tone="warning">
              {translate(hoursLeft > 1 ? 'NATIVE_MY_TRIPS_ON_HOLD_AVAILABLE_TITLE' : lastCall)}
            </Text>
          )}
        </View>
      </View>
      {hold && <CashReferences pnrCode={pnrCode} />}
      {action && (
        <ButtonGeneral
          accessibilityLabel={`${button}: ${pnrCode}`}
          isLoading={isStarting}
          onPress={action === 'pay' ? startPayment : showBookingTab}
          requireInternet={action === 'pay'}
          size="big"
          {...((paidPnrCode || hold?.reason === 'cash') && {
            type: 'outline',
            color: 'QV_LIGHT_BLUE',
          })}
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
  text: { flex: 1, gap: 4 },
  expired: { opacity: 0.5 },
  badge: {
    position: 'absolute',
    top: IMAGE_SIZE - 24,
    left: IMAGE_SIZE - 24,
    alignItems: 'center',
    justifyContent: 'center',
    width: 28,
    height: 28,
    borderRadius: 14,
    backgroundColor: colors.WHITE,
  },
});

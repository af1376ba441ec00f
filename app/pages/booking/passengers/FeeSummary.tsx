import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useSelector } from 'react-redux';

import Markdown from '#/components/content/markdown/Markdown';
import { ButtonGeneral } from '#/components/controls/button-general/ButtonGeneral';
import { flexWithMinTextWidth } from '#/components/layout/flexWithMinTextWidth';
import { OverlayFrame } from '#/components/overlays/overlay/OverlayFrame';
import { Text, useTranslations } from '#/components/text';
import { MessageFormat } from '#/config/MessageFormat';
import type { PropsOf } from '#/config/ScreenProps';
import { colors, metrics } from '#/config/theme';
import { sumAmounts } from '#/models/base/money';
import { getPriceBreakdown } from '#/models/booking/priceBreakdown';
import type { RootState } from '#/store/asyncActions';
import { getBookingRoute } from '#/store/booking/bookingRoute';
import { getTravelerSlots } from '#/store/booking/bookingTravelers';

declare module '#/config/ScreenProps' {
  interface ScreenProps {
    BOOKING_PASSENGER_SELECTION_TUA_SUMMARY_OVERLAY: {
      onContinue: (componentId: string) => unknown;
      onClose: (componentId: string) => unknown;
    };
  }
}

interface RowProps {
  travelers?: number;
  title: string;
  detail?: string;
  amount: number;
}

const Row = ({ travelers, title, detail, amount }: RowProps) => (
  <View style={styles.row}>
    {travelers !== undefined && <Text variant="strong">{travelers}</Text>}
    <View style={styles.texts}>
      <Text>{title}</Text>
      {detail && (
        <Text variant="caption" tone="secondary">
          {detail}
        </Text>
      )}
    </View>
    <Text variant="strong" style={styles.amount}>
      {MessageFormat.formatCurrency(amount)}
    </Text>
  </View>
);

const SUMMARY_TEXT_PREFIX = 'NATIVE_TUA_SUMMARY_OVERLAY_';
const FEE_TEXT_PREFIX = 'NATIVE_TUA_DESCRIPTION_MODAL_';

const Prices = () => {
  const t = useTranslations();
  const cart = useSelector(({ booking }: RootState) => booking.bookingShoppingCart);
  const { isRoundTrip } = useSelector(getBookingRoute);
  const slots = useSelector(getTravelerSlots);
  const travelers = slots.length;
  // Infants pay for the flight, but no airport fee.
  const payers = slots.filter(({ type }) => type !== 'INFANT').length;
  const { total, currencyCode } = cart?.meta?.total?.currency ?? {};
  const fee = cart?.getTUATotal() ?? 0;
  const sums = cart ? getPriceBreakdown(cart) : [];
  const flights = sums.find(({ kind }) => kind === 'flights')?.amount;
  const others = sumAmounts([total, -(flights ?? 0)]);
  return (
    <>
      <Row
        travelers={travelers}
        title={t(isRoundTrip ? 'NATIVE_ROUND_TRIP' : 'NATIVE_ONE_WAY')}
        detail={t(`${SUMMARY_TEXT_PREFIX}DISAGGREGATED_TAX_INCLUDED`)}
        amount={sumAmounts([flights, -fee])}
      />
      <Row travelers={payers} title={t(`${FEE_TEXT_PREFIX}TITLE`)} amount={fee} />
      {others !== 0 && <Row title={t(`${SUMMARY_TEXT_PREFIX}SEATS_AND_EXTRAS`)} amount={others} />}
      <View style={[styles.row, styles.line]}>
        <Text variant="strong" style={styles.texts}>
          {t(`${SUMMARY_TEXT_PREFIX}DISAGGREGATED_TOTAL`, { travelers })}
        </Text>
        <Text variant="figure" style={styles.amount}>
          {MessageFormat.formatCurrency(total)} <Text variant="caption">{currencyCode}</Text>
        </Text>
      </View>
    </>
  );
};

const FeeSummary = ({
  componentId,
  onContinue,
  onClose,
}: PropsOf<'BOOKING_PASSENGER_SELECTION_TUA_SUMMARY_OVERLAY'>) => {
  const t = useTranslations();
  const [isVisible, setIsVisible] = useState(true);
  const closeWith = (callback: typeof onContinue) => () => {
    if (!isVisible) return;
    setIsVisible(false);
    callback(componentId);
  };
  const close = closeWith(onClose);
  return (
    <OverlayFrame
      visible={isVisible}
      title={t(`${FEE_TEXT_PREFIX}TITLE`)}
      closeButtonColor="QV_BRAND_BLUE"
      onBack={close}
      onPress={close}
      ignoresBackdropPress
      sheetTop="35%"
      footer={
        <View style={styles.footer}>
          <View style={styles.texts}>
            <Markdown styles={{ paragraph: styles.moreInfo }}>
              {t(`${FEE_TEXT_PREFIX}MORE_INFO`)}
            </Markdown>
          </View>
          <ButtonGeneral size="big" style={styles.button} onPress={closeWith(onContinue)}>
            {t('NATIVE_BUTTON_CONTINUE')}
          </ButtonGeneral>
        </View>
      }
    >
      <View style={styles.content}>
        <Text variant="display" size={32} level={2} style={styles.heading}>
          {t(`${FEE_TEXT_PREFIX}TITLE`)}
        </Text>
        <Text>{t(`${SUMMARY_TEXT_PREFIX}DESCRIPTION`)}</Text>
        <Text variant="caption" tone="secondary">
          {t(`${FEE_TEXT_PREFIX}TEXT_2`)}
        </Text>
        <Text variant="title" level={3} style={styles.line}>
          {t(`${SUMMARY_TEXT_PREFIX}DISAGGREGATED_TITLE`)}
        </Text>
        <Prices />
      </View>
    </OverlayFrame>
  );
};

export default FeeSummary;

const styles = StyleSheet.create({
  content: { gap: 12, padding: 20 },
  heading: { paddingRight: 32 },
  row: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'flex-start', columnGap: 12 },
  texts: flexWithMinTextWidth,
  amount: { marginLeft: 'auto' },
  line: { paddingTop: 12, borderTopWidth: 1, borderColor: colors.GREY_LIGHT_EXTRA },
  footer: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    alignItems: 'center',
    justifyContent: 'flex-end',
    gap: 12,
    paddingVertical: 12,
    paddingHorizontal: 20,
    borderTopWidth: StyleSheet.hairlineWidth,
    borderColor: colors.GREY_LIGHT,
    backgroundColor: colors.GREY_BACKGROUND,
  },
  moreInfo: { color: colors.GREY, fontSize: metrics.fontXXSmall },
  button: { width: 160 },
});

import { Image, StyleSheet, View } from 'react-native';

import { ButtonGeneral } from '#/components/controls/button-general/ButtonGeneral';
import ButtonIcon from '#/components/controls/button-icon/ButtonIcon';
import type { SeatPrice } from '#/components/seat-map';
import { SeatDrawbacks } from '#/components/seat-map/SeatDrawbacks';
import { SeatPanelFrame } from '#/components/seat-map/SeatPanelFrame';
import { getSeatmapPremiumCabin, useSectionTexts } from '#/components/seat-map/sectionTexts';
import { Text, useTranslations } from '#/components/text';
import { MessageFormat } from '#/config/MessageFormat';
import { type ColorKey, colors, metrics } from '#/config/theme';
import { images } from '#/config/theme/images';
import type { SeatmapUIModel, SeatUIModel } from '#/models/cart/seatmaps';
import type { PremiumCabin } from '#/models/trips/getPremiumCabin';

interface Props {
  seatmap: SeatmapUIModel;
  sectionCode: string;
  seat?: SeatUIModel;
  travelerName?: string;
  price?: SeatPrice | null;
  seatCenterX?: number | null;
  button?: { text: string; onPress: () => unknown; isDisabled?: boolean };
  onClose: () => void;
}

interface PanelColors {
  background: ColorKey;
  arrow: ColorKey;
  title: ColorKey;
  text: ColorKey;
  detail: ColorKey;
  button: ColorKey;
  label: ColorKey;
  imageBackground: ColorKey;
}

const bluePanel: PanelColors = {
  background: 'QV_LIGHT_BLUE_ALT',
  arrow: 'QV_DARK_BLUE_SEATS',
  title: 'WHITE',
  text: 'WHITE',
  detail: 'WHITE_90_ALPHA',
  button: 'WHITE',
  label: 'QV_LIGHT_BLUE',
  imageBackground: 'WHITE',
};

const PANEL_COLORS: Readonly<Record<PremiumCabin, PanelColors>> = {
  ALTIVA: bluePanel,
  ALTIVA_LIGHT: {
    background: 'FARE_ALTIVA_LIGHT_BACKGROUND',
    arrow: 'FARE_ALTIVA_LIGHT_BACKGROUND',
    title: 'FARE_ALTIVA_PURPLE',
    text: 'QV_BRAND_DARK_BLUE',
    detail: 'GREY',
    button: 'FARE_ALTIVA_PURPLE',
    label: 'WHITE',
    imageBackground: 'FARE_ALTIVA_BACKGROUND',
  },
  ALTIVA_ONE: {
    ...bluePanel,
    background: 'FARE_ALTIVA',
    arrow: 'FARE_ALTIVA',
    label: 'FARE_ALTIVA_PURPLE',
    imageBackground: 'ALTIVA_UPGRADE_BORDER',
  },
};

export const SelectSeatView = (props: Props) => {
  const { seatmap, sectionCode, seat, travelerName, price, seatCenterX, button, onClose } = props;
  const t = useTranslations();
  const cabin = getSeatmapPremiumCabin(seatmap);
  const section = useSectionTexts(sectionCode, cabin, seatmap.segment.aircraftType);
  const premiumCabin = sectionCode === 'FIRST_CLASS' ? cabin : 'ALTIVA';
  const panelColors = PANEL_COLORS[premiumCabin];
  const details =
    sectionCode === 'COACH' && price
      ? [t('NATIVE_BOOKING_SELECT_SEAT_DESCRIPTION_COACH_WITH_SEAT_SELECTION_FEE')]
      : section.details;
  return (
    <SeatPanelFrame
      label={[travelerName, seat?.code, section.seatTitle].filter(Boolean).join(', ')}
      subject={seat?.code ?? sectionCode}
      background={panelColors.background}
      arrow={panelColors.arrow}
      {...{ seatCenterX, onClose }}
    >
      {premiumCabin === 'ALTIVA' && (
        <Image
          accessible={false}
          source={images.BOOKING_SEATS_MODAL_BG}
          resizeMode="cover"
          style={styles.backdrop}
        />
      )}
      <View style={styles.row}>
        <View style={styles.texts}>
          <Text variant="title" level={2} color={colors[panelColors.title]}>
            {section.seatTitle}
          </Text>
        </View>
        <ButtonIcon
          icon="CROSS"
          color={panelColors.title}
          fontSize={13}
          lineHeight={13}
          width={13}
          height={13}
          touchablePadding={16}
          onPress={onClose}
          style={styles.close}
        />
      </View>
      <View style={styles.row}>
        <View
          style={[styles.imageBackground, { backgroundColor: colors[panelColors.imageBackground] }]}
        >
          <Image
            source={
              premiumCabin === 'ALTIVA_LIGHT' ? images.ALTIVA_FARE_BANNER_ICON : section.picture
            }
            style={premiumCabin === 'ALTIVA_ONE' ? styles.cabinImage : styles.image}
          />
        </View>
        <View style={styles.texts}>
          {details.map((detail) => (
            <Text key={detail} color={colors[panelColors.text]}>
              {detail}
            </Text>
          ))}
          {seat && <SeatDrawbacks {...{ seatmap, seat }} color={colors[panelColors.text]} />}
          {price && (
            <Text variant="figure" color={colors[panelColors.text]}>
              {MessageFormat.formatCurrency(price.total)}
              <Text variant="caption" color={colors[panelColors.detail]}>
                {` ${price.currencyCode ?? ''} ${t('NATIVE_BOOKING_SELECT_SEAT_PER_SEAT')}`}
              </Text>
            </Text>
          )}
        </View>
      </View>
      {button && (
        <ButtonGeneral
          color={panelColors.button}
          textColor={button.isDisabled ? undefined : panelColors.label}
          disabled={button.isDisabled}
          onPress={button.onPress}
        >
          {button.text}
        </ButtonGeneral>
      )}
    </SeatPanelFrame>
  );
};

const IMAGE_SIZE = metrics.scale(75);
const CABIN_IMAGE_SIZE = metrics.scale(60);

const styles = StyleSheet.create({
  backdrop: { ...StyleSheet.absoluteFill, width: 'auto', height: 'auto', opacity: 0.25 },
  row: { flexDirection: 'row', alignItems: 'center', gap: 20 },
  texts: { flex: 1, gap: 2 },
  close: { margin: -16 },
  imageBackground: {
    alignItems: 'center',
    justifyContent: 'center',
    width: IMAGE_SIZE,
    height: IMAGE_SIZE,
    borderRadius: IMAGE_SIZE / 2,
  },
  image: { width: IMAGE_SIZE, height: IMAGE_SIZE, borderRadius: IMAGE_SIZE / 2 },
  cabinImage: {
    width: CABIN_IMAGE_SIZE,
    height: CABIN_IMAGE_SIZE,
    borderRadius: CABIN_IMAGE_SIZE / 2,
  },
});

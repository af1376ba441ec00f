/*
 * Shows the panel for a seat map in one of two forms: about a chosen seat, or about a whole
 * section when `seat` is empty. The texts come from `useSectionTexts`, picked by section code,
 * premium cabin and aircraft type, and `sectionCode` also decides the color of the benefits. The
 * result is handed as children to `SeatPanelFrame`, which supplies the surface, the arrow and the
 * closing by back navigation. The component keeps no state: the caller owns the selection and has
 * to stop rendering the panel when `onClose` is called.
 */
import type { ReactNode } from 'react';
import { Image, StyleSheet, View } from 'react-native';

import { ButtonGeneral } from '#/components/controls/button-general/ButtonGeneral';
import ButtonIcon from '#/components/controls/button-icon/ButtonIcon';
import { Text, useTranslations } from '#/components/text';
import { MessageFormat } from '#/config/MessageFormat';
import type { SeatmapUIModel, SeatUIModel } from '#/models/cart/seatmaps';

import { getSectionColor } from './aircraft';
import { Benefit } from './Benefit';
import { BenefitConditions } from './BenefitConditions';
import { SeatDrawbacks } from './SeatDrawbacks';
import { SeatPanelFrame } from './SeatPanelFrame';
import type { SeatPrice } from './seatRules';
import { getSeatmapPremiumCabin, useSectionTexts } from './sectionTexts';

interface Props {
  seatmap: SeatmapUIModel;
  /**
   * Still needed when `seat` is given, because the texts and the fee note depend on it.
   */
  sectionCode: string;
  /**
   * Null and undefined mean the same: the panel describes the section, with its benefits and their
   * conditions instead of seat notes and drawbacks.
   */
  seat?: SeatUIModel | null;
  travelerName?: string;
  /**
   * Takes precedence over `cost` and adds the currency code and the "per seat" caption.
   */
  price?: SeatPrice | null;
  /**
   * Ready-made text, shown as it is when there is no `price`. It doesn't open the footer by
   * itself: that takes a `price` or a `button`.
   */
  cost?: string;
  /** Horizontal center of the seat in the window, in points. The panel's arrow points to it. */
  seatCenterX?: number | null;
  /**
   * If the text contains the price, set a `label` for screen readers: the panel then shows no other
   * price.
   */
  button?: { text: string; label?: string; onPress: () => unknown; isDisabled?: boolean };
  /**
   * Called by the cross in the corner and, through the frame, by back navigation.
   */
  onClose: () => void;
  /**
   * Stands between the texts and the footer. When there are children, the footer leaves out the
   * price and keeps only the button.
   */
  children?: ReactNode;
}

export const SeatPanel = (props: Props) => {
  const { seatmap, sectionCode, seat, travelerName, price, cost } = props;
  const { seatCenterX, button, onClose, children } = props;
  const t = useTranslations();
  const { aircraftType } = seatmap.segment;
  const section = useSectionTexts(sectionCode, getSeatmapPremiumCabin(seatmap), aircraftType);
  const { details, features, picture } = section;
  const title = seat ? section.seatTitle : section.title;
  // Tests whether there is a price object, not how high its total is. Null and undefined both
  // count as no price.
  const hasFee = sectionCode === 'COACH' && price != null;
  // The fee sentence replaces the whole list of details instead of joining it. Without a seat
  // neither is rendered.
  const seatDetails = hasFee
    ? [t('NATIVE_BOOKING_SELECT_SEAT_DESCRIPTION_COACH_WITH_SEAT_SELECTION_FEE')]
    : details;
  // The frame's label skips empty parts: "Ana", "12A" and a title are joined as "Ana, 12A, title",
  // while a section without a traveler gives the title alone. The frame's `subject` is the seat
  // code, or the section code if there is no seat, so it changes when the panel turns to another
  // seat.
  return (
    <SeatPanelFrame
      label={[travelerName, seat?.code, title].filter(Boolean).join(', ')}
      subject={seat?.code ?? sectionCode}
      {...{ seatCenterX, onClose }}
    >
      <View style={styles.row}>
        <Image source={picture} style={styles.image} />
        <View style={[styles.texts, !seat && styles.alone]}>
          <View style={styles.title}>
            {seat && <Text variant="heading">{seat.code}</Text>}
            <Text variant="title" level={2}>
              {title}
            </Text>
          </View>
          {seat &&
            seatDetails.map((note) => (
              <Text key={note} tone="secondary">
                {note}
              </Text>
            ))}
          {seat && <SeatDrawbacks {...{ seatmap, seat }} />}
        </View>
        <ButtonIcon
          icon="CROSS"
          color="QV_BRAND_BLUE"
          fontSize={15}
          lineHeight={15}
          width={15}
          height={15}
          touchablePadding={14}
          onPress={onClose}
          style={styles.close}
        />
      </View>
      {!seat && (
        <View style={styles.features}>
          {features.map((feature) => (
            <Benefit key={feature.text} {...feature} color={getSectionColor(sectionCode)} />
          ))}
          <View style={styles.conditions}>
            <BenefitConditions />
          </View>
        </View>
      )}
      {children}
      {(price || button) && (
        <View style={styles.footer}>
          {(price || cost) && !children && !button?.label && (
            <View style={styles.price}>
              <Text variant="figure">
                {price ? MessageFormat.formatCurrency(price.total) : cost}
                {price && <Text variant="caption">{` ${price.currencyCode ?? ''}`}</Text>}
              </Text>
              {price && (
                <Text variant="caption" tone="secondary">
                  {t('NATIVE_BOOKING_SELECT_SEAT_PER_SEAT')}
                </Text>
              )}
            </View>
          )}
          {button && (
            <ButtonGeneral
              size="big"
              style={styles.button}
              accessibilityLabel={button.label}
              disabled={button.isDisabled}
              onPress={button.onPress}
            >
              {button.text}
            </ButtonGeneral>
          )}
        </View>
      )}
    </SeatPanelFrame>
  );
};

/**
 * `alone` centers the title beside the picture when no seat notes follow it. In the footer,
 * `button` starts from a width of 160 and grows into the space that the price leaves; if both
 * don't fit, it wraps to a line of its own.
 */
const styles = StyleSheet.create({
  row: { flexDirection: 'row', gap: 12 },
  image: { width: 56, height: 56, borderRadius: 28 },
  texts: { flex: 1, gap: 2 },
  alone: { justifyContent: 'center' },
  close: { alignSelf: 'flex-start' },
  features: { gap: 4 },
  conditions: { marginTop: 6 },
  title: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'baseline', columnGap: 8 },
  /** Wraps, because the reason why a seat is free can be long. */
  footer: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    alignItems: 'center',
    columnGap: 16,
    rowGap: 12,
  },
  price: { flexShrink: 1 },
  button: { flexGrow: 1, flexShrink: 1, flexBasis: 160 },
});

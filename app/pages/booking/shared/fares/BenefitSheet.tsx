import { Image, StyleSheet, View } from 'react-native';

import CmsUrlIcon from '#/components/content/cms-url-icon/CmsUrlIcon';
import Icon from '#/components/controls/icon/Icon';
import OverlayModalWrapper from '#/components/overlays/overlay-modal-wrapper/OverlayModalWrapper';
import { Text, useTranslations } from '#/components/text';
import { type ColorKey, colors, type GlyphName } from '#/config/theme';
import { images } from '#/config/theme/images';
import type { TranslationKey } from '#/config/texts/translationKeys';
import type { BookingSegmentUIModel } from '#/models/booking/BookingSegmentUIModel';
import type { Leg } from '#/models/booking/Leg';
import { type PremiumCabin, getPremiumCabin } from '#/models/trips/getPremiumCabin';
import type { FareBenefit } from '#/services/content/fareBenefits';

interface CabinTexts {
  title: TranslationKey;
  subtitle: TranslationKey;
  body: TranslationKey;
  seats: TranslationKey;
  icon: GlyphName;
  color: ColorKey;
}

const CABINS = {
  ALTIVA_ONE: {
    title: 'NATIVE_TOOLTIP_FARE_TITLE_ALTIVA_ONE',
    subtitle: 'NATIVE_TOOLTIP_FARE_SUBTITLE_ALTIVA',
    body: 'NATIVE_TOOLTIP_CABIN_TITLE_ALTIVA_ONE',
    seats: 'NATIVE_TOOLTIP_FARE_EMPTY_MIDDLE_ROW_ALTIVA',
    icon: 'FLAT_BED_2',
    color: 'FARE_ALTIVA',
  },
  ALTIVA_LIGHT: {
    title: 'NATIVE_TOOLTIP_FARE_TITLE_ALTIVA_LIGHT',
    subtitle: 'NATIVE_TOOLTIP_FARE_SUBTITLE_ALTIVA_LIGHT',
    body: 'NATIVE_TOOLTIP_FARE_BODY_TEXT_ALTIVA_LIGHT',
    seats: 'NATIVE_TOOLTIP_FARE_EMPTY_MIDDLE_ROW_ALTIVA_LIGHT',
    icon: 'ALTIVA_LIGHT_MIDDLE_ROW',
    color: 'BENEFIT_LIGHT_GOLD_COLOR',
  },
  ALTIVA: {
    title: 'NATIVE_TOOLTIP_FARE_TITLE_ALTIVA',
    subtitle: 'NATIVE_TOOLTIP_FARE_SUBTITLE_ALTIVA',
    body: 'NATIVE_TOOLTIP_FARE_BODY_TEXT_ALTIVA',
    seats: 'NATIVE_TOOLTIP_FARE_EMPTY_MIDDLE_ROW_ALTIVA',
    icon: 'FARE_CONFORT',
    color: 'FARE_ALTIVA',
  },
} satisfies Record<PremiumCabin, CabinTexts>;

const SegmentCabin = ({ segment }: { segment: BookingSegmentUIModel }) => {
  const t = useTranslations();
  const { title, subtitle, body, seats, icon, color } = CABINS[getPremiumCabin(segment)];
  return (
    <View style={styles.flight}>
      <Icon name={icon} color={color} size={24} lineHeight={26} />
      <View style={styles.texts}>
        <Text variant="title" level={3} color={colors[color]}>
          {t(title)}
        </Text>
        <Text variant="strong">{`${segment.departureAirport} → ${segment.arrivalAirport}`}</Text>
        <Text tone="secondary">{t(subtitle)}</Text>
        <Text>{t(body)}</Text>
        <Text tone="secondary">{t(seats)}</Text>
      </View>
    </View>
  );
};

const SEAT_IMAGES: Readonly<Record<string, keyof typeof images | undefined>> = {
  787: 'ALTIVA_SEAT_AIRCRAFT_787_800',
  788: 'ALTIVA_SEAT_AIRCRAFT_787_800',
  789: 'ALTIVA_SEAT_AIRCRAFT_787_900',
};

const findSeatImage = ({ benefit, fareType, leg }: SelectedBenefit) =>
  benefit.isAltivaOne && fareType.startsWith('FIRST_P') && leg.hasAllAltivaOneSegments()
    ? SEAT_IMAGES[leg.segments?.collection[0]?.aircraftType ?? '']
    : undefined;

const Explanation = (selected: SelectedBenefit) => {
  const { titles = [], text, note, image } = selected.benefit.tooltip ?? {};
  const seat = findSeatImage(selected);
  return (
    <>
      {seat && <Image source={images[seat]} resizeMode="contain" style={styles.seat} />}
      {!seat && image ? (
        <View style={styles.image}>
          <CmsUrlIcon url={image} size={96} />
        </View>
      ) : null}
      {titles.slice(1).map((title) => (
        <Text key={title} variant="strong">
          {title}
        </Text>
      ))}
      {text ? <Text>{text}</Text> : null}
      {note ? <Text tone="secondary">{note}</Text> : null}
    </>
  );
};

export interface SelectedBenefit {
  benefit: FareBenefit;
  fareType: string;
  leg: Leg;
  showsCabins: boolean;
}

export const BenefitSheet = ({
  selected,
  onClose,
}: {
  selected?: SelectedBenefit;
  onClose: () => void;
}) => {
  const t = useTranslations();
  if (!selected) return null;
  const { showsCabins, benefit, leg } = selected;
  const title = showsCabins ? t('NATIVE_BENEFIT_ALTIVA_MIXED_CABIN') : benefit.tooltip?.titles[0];
  return (
    <OverlayModalWrapper visible title={title ?? benefit.name} count={2} onPress={onClose}>
      <View style={styles.content}>
        {showsCabins ? (
          leg.segments?.collection.map((segment, index) => (
            <SegmentCabin key={index} segment={segment} />
          ))
        ) : (
          <Explanation {...selected} />
        )}
      </View>
    </OverlayModalWrapper>
  );
};

const styles = StyleSheet.create({
  content: { gap: 12, padding: 20, paddingTop: 4 },
  flight: { flexDirection: 'row', gap: 16 },
  texts: { flex: 1, gap: 2 },
  seat: { width: '100%', height: 160 },
  image: { alignItems: 'center' },
});

import { StyleSheet, View } from 'react-native';

import { ButtonGeneral } from '#/components/controls/button-general/ButtonGeneral';
import { AmountRow } from '#/components/layout/AmountRow';
import AnimatedCachedImage from '#/components/layout/animated-cached-image/AnimatedCachedImage';
import OverlayModalWrapper from '#/components/overlays/overlay-modal-wrapper/OverlayModalWrapper';
import { getSeatmapPremiumCabin } from '#/components/seat-map/sectionTexts';
import { Text, useTranslations } from '#/components/text';
import { MessageFormat } from '#/config/MessageFormat';
import { getCDNImageWithDimensions, metrics } from '#/config/theme';
import { useIsBusy } from '#/flows/engine/busyScreens';
import { sumAmounts } from '#/models/base/money';
import { CurrencyCodes } from '#/models/cart/passengerFormOptions';
import type { SeatmapUIModel, SeatUIModel } from '#/models/cart/seatmaps';
import { addBaseUrlToRoute, getContentImageSource } from '#/services/content/imageUrls';

import { getPremiumCabinImage } from './SEATMAP_DATA';

interface Props {
  seatModel: SeatUIModel;
  seatmapModel: SeatmapUIModel;
  route: string;
  totalTravelers: number;
  onConfirm: () => unknown;
  onCancel: () => void;
}

const GROUP_TEXTS = {
  title: 'TRANSACT_SEATMAP_ENJOY_CLASE_ALTIVA',
  tagline: 'TRANSACT_SEATMAP_WHOLE_PARTY_SEATED',
  total: 'TRANSACT_APP_TOTAL',
} as const;

const SINGLE_TRAVELER_TEXTS = {
  title: 'TRANSACT_SEATMAP_ENJOY_CLASE_ALTIVA_SINGLE_PAX',
  tagline: 'TRANSACT_SEATMAP_ALL_FLIGHTS_SAME_CABIN',
  total: 'TRANSACT_SEATMAP_TOTAL_FOR_ALL_FLIGHTS',
} as const;

export const SeatmapFareUpgrade = (props: Props) => {
  const { seatModel, seatmapModel, route, totalTravelers, onConfirm, onCancel } = props;
  const t = useTranslations();
  const isBusy = useIsBusy();
  const { choice } = seatModel;
  if (!choice || !('upsell' in choice)) return null;

  const isGroup = totalTravelers > 1;
  const texts = isGroup ? GROUP_TEXTS : SINGLE_TRAVELER_TEXTS;
  const cabin = t(`NATIVE_TOOLTIP_FARE_TITLE_${getSeatmapPremiumCabin(seatmapModel)}`);
  const title = t(texts.title, { cabin });
  const price = choice.getUpgradeTotal();
  const code = choice.getUpgradeCurrency() === CurrencyCodes.MXN ? ` ${CurrencyCodes.MXN}` : '';
  const formatAmount = (amount: number) =>
    `${MessageFormat.formatCurrency(amount, { alwaysShowsCents: true })}${code}`;
  const perPerson = {
    name: `${t('TRANSACT_UPGRADE_FARE')} ${t('TRANSACT_PER_PERSON')}`,
    amount: formatAmount(price),
  };
  const total = {
    name: isGroup ? `= ${t(texts.total)}` : t(texts.total, { route }),
    amount: formatAmount(sumAmounts(Array.from({ length: totalTravelers }, () => price))),
  };

  const prices = isGroup ? [perPerson, total] : [total];
  return (
    <OverlayModalWrapper
      visible
      showClose={false}
      accessibilityLabel={title}
      onBack={() => (isBusy ? undefined : onCancel())}
    >
      <AnimatedCachedImage
        source={getContentImageSource(
          getCDNImageWithDimensions(
            addBaseUrlToRoute(getPremiumCabinImage(seatmapModel.segment.aircraftType)),
            { width: metrics.width, height: IMAGE_HEIGHT },
          ),
        )}
        style={styles.image}
      />
      <View style={styles.body}>
        <Text variant="heading" level={2}>
          {title}
        </Text>
        <Text variant="title">{t(texts.tagline, { route })}</Text>
        {prices.map(({ name, amount }) => (
          <AmountRow
            key={name}
            name={<Text>{name}</Text>}
            amount={<Text variant="figure">{amount}</Text>}
          />
        ))}
        <ButtonGeneral
          size="big"
          type="outline"
          color="QV_LIGHT_BLUE"
          onPress={() => (isBusy ? undefined : onCancel())}
        >
          {t('TRANSACT_SEATMAP_CHOOSE_NEW')}
        </ButtonGeneral>
        <ButtonGeneral
          size="big"
          isLoading={isBusy}
          onPress={() => (isBusy ? undefined : onConfirm())}
        >
          {t('TRANSACT_CONFIRM')}
        </ButtonGeneral>
      </View>
    </OverlayModalWrapper>
  );
};

const IMAGE_HEIGHT = metrics.isLow ? 110 : 170;

const styles = StyleSheet.create({
  image: { width: '100%', height: IMAGE_HEIGHT },
  body: { gap: 12, padding: 20 },
});

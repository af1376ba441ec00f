import { useEffect } from 'react';
import { StyleSheet, View } from 'react-native';
import { useDispatch } from 'react-redux';

import { createProductViewEvent, sendISEventsByTime } from '#/analytics/cartEvents';
import { RadioRow } from '#/components/form/RadioRow';
import { AmountRow } from '#/components/layout/AmountRow';
import { NameAndDetail, Text, useTranslations } from '#/components/text';
import { MessageFormat } from '#/config/MessageFormat';
import type { AncillaryUIModel } from '#/models/booking/BookingAncillary';
import { useEffectEvent } from '#/platform/useEffectEvent';
import { retrieveISEvents } from '#/store/api/personalizationActions';
import type { AppDispatch } from '#/store/asyncActions';
import { useConfig } from '#/store/storeHooks';

import type { ExtraBagOption, BagWeight } from './bagSelection';
import { formatBagWeight } from './weights';

interface Props {
  title: string;
  option: ExtraBagOption;
  weight: BagWeight;
  legCode: string;
  onSelect: (weight: BagWeight) => void;
}

const useTrackBagView = ({ light, regular }: ExtraBagOption, weight: BagWeight): void => {
  const dispatch = useDispatch<AppDispatch>();
  const trackView = useEffectEvent(() => {
    if (!light) return;
    sendISEventsByTime({
      ISEvents: [light, regular].map(({ type }) => createProductViewEvent(type ?? '')),
      ISFunction: (event) => dispatch(retrieveISEvents(event)),
    });
  });
  useEffect(() => trackView(), [weight]);
};

export const ExtraBag = ({ title, option, weight, legCode, onSelect }: Props) => {
  const t = useTranslations();
  const { storefront } = useConfig();
  useTrackBagView(option, weight);
  const formatBagPrice = (bag: AncillaryUIModel) =>
    MessageFormat.formatCurrency(bag.getTotal(legCode));
  const { light, regular } = option;
  const formatWeightLimit = (bag: AncillaryUIModel) =>
    t('NATIVE_BOOKING_CART_BAGGAGE_SUBTITLE', { value: formatBagWeight(bag, storefront) ?? '' });

  if (!light) {
    return (
      <AmountRow
        name={<NameAndDetail name={title} detail={formatWeightLimit(regular)} />}
        amount={<Text variant="figure">{formatBagPrice(regular)}</Text>}
      />
    );
  }
  return (
    <View role="radiogroup" aria-label={title}>
      <Text variant="strong">{title}</Text>
      {Object.entries({ light, regular }).map(([option, bag]) => (
        <RadioRow
          key={option}
          isCompact
          isSelected={option === weight}
          onPress={() => (option === weight ? undefined : onSelect(option as BagWeight))}
        >
          <AmountRow
            name={<Text>{formatWeightLimit(bag)}</Text>}
            amount={<Text variant="figure">{formatBagPrice(bag)}</Text>}
            style={styles.price}
          />
        </RadioRow>
      ))}
    </View>
  );
};

const styles = StyleSheet.create({
  price: { flex: 1 },
});

import { useEffect } from 'react';
import { StyleSheet, View } from 'react-native';
import { useDispatch } from 'react-redux';

import { describeProductView, sendISEventsByTime } from '#/analytics/cartEvents';
import { RadioRow } from '#/components/form/RadioRow';
import { AmountRow } from '#/components/layout/AmountRow';
import { NameAndDetail, Text, useTexts } from '#/components/text';
import { MessageFormat } from '#/config/MessageFormat';
import type { AncillaryUIModel } from '#/models/booking/BookingAncillary';
import { useEffectEvent } from '#/platform/useEffectEvent';
import { retrieveISEvents } from '#/store/api/personalisationActions';
import type { AppDispatch } from '#/store/asyncActions';
import { useConfig } from '#/store/storeHooks';

import type { BagPlace, BagWeight } from './bagChoices';
import { weighBag } from './weights';

interface Props {
  title: string;
  place: BagPlace;
  weight: BagWeight;
  legCode: string;
  onChoose: (weight: BagWeight) => void;
}

/** Tells which bags somebody looks at, once for each choice. */
const useViewReport = ({ light, regular }: BagPlace, weight: BagWeight): void => {
  const dispatch = useDispatch<AppDispatch>();
  const report = useEffectEvent(() => {
    if (!light) return;
    sendISEventsByTime({
      ISEvents: [light, regular].map(({ type }) => describeProductView(type ?? '')),
      ISFunction: (event) => dispatch(retrieveISEvents(event)),
    });
  });
  useEffect(() => report(), [weight]);
};

/** A bag that is bought: what it may weigh, and what it costs. At home a lighter one costs less. */
export const ExtraBag = ({ title, place, weight, legCode, onChoose }: Props) => {
  const t = useTexts();
  const { storefront } = useConfig();
  useViewReport(place, weight);
  const costOf = (bag: AncillaryUIModel) => MessageFormat.formatCurrency(bag.getTotal(legCode));
  const { light, regular } = place;
  const limitOf = (bag: AncillaryUIModel) =>
    t('NATIVE_BOOKING_CART_BAGGAGE_SUBTITLE', { value: weighBag(bag, storefront) ?? '' });

  if (!light) {
    return (
      <AmountRow
        name={<NameAndDetail name={title} detail={limitOf(regular)} />}
        amount={<Text variant="figure">{costOf(regular)}</Text>}
      />
    );
  }
  return (
    <View role="radiogroup" aria-label={title}>
      <Text variant="strong">{title}</Text>
      {Object.entries({ light, regular }).map(([each, bag]) => (
        <RadioRow
          key={each}
          isPlain
          isChosen={each === weight}
          onPress={() => (each === weight ? undefined : onChoose(each as BagWeight))}
        >
          <AmountRow
            name={<Text>{limitOf(bag)}</Text>}
            amount={<Text variant="figure">{costOf(bag)}</Text>}
            style={styles.words}
          />
        </RadioRow>
      ))}
    </View>
  );
};

const styles = StyleSheet.create({
  words: { flex: 1 },
});

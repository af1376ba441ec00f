import { memo } from 'react';
import { StyleSheet, View } from 'react-native';

import NumberInput from '#/components/controls/number-input/NumberInput';
import { AmountRow } from '#/components/layout/AmountRow';
import { Initials } from '#/components/layout/Initials';
import { flexWithMinTextWidth } from '#/components/layout/flexWithMinTextWidth';
import { NameAndDetail, Text, useTranslations } from '#/components/text';
import { MessageFormat } from '#/config/MessageFormat';
import { colors } from '#/config/theme';
import type { BookingTravelerUIModel } from '#/models/booking/BookingTravelerUIModel';
import { getTravelerColor } from '#/models/booking/travelerColorList';
import { useConfig } from '#/store/storeHooks';

import { IncludedLabel } from '../IncludedLabel';
import {
  type BagSelection,
  type AvailableBags,
  getBagTotal,
  setBagWeight,
  setNumberOfBags,
} from './bagSelection';
import { ExtraBag } from './ExtraBag';
import { SpecialBags } from './SpecialBags';
import { useBagTitle } from './useBagTitle';
import { useScrollToLastItem } from './useScrollToLastItem';
import { formatIncludedBagWeight } from './weights';

interface Props {
  traveler: BookingTravelerUIModel;
  legIndex: number;
  travelerIndex: number;
  availableBags: AvailableBags;
  choice: BagSelection;
  isCarryOn: boolean;
  currencyCode: string;
  onChange: (
    legIndex: number,
    travelerIndex: number,
    make: (choice: BagSelection) => BagSelection,
  ) => void;
}

export const TravelerBags = memo((props: Props) => {
  const { traveler, legIndex, travelerIndex, availableBags, choice, isCarryOn, currencyCode } =
    props;
  const change = (update: (known: BagSelection) => BagSelection) =>
    props.onChange(legIndex, travelerIndex, update);
  const { legCode, includedCount, extraBags } = availableBags;
  const t = useTranslations();
  const { storefront } = useConfig();
  const getBagTitle = useBagTitle();
  const nextBag = extraBags[choice.bags.length];
  const lastBag = useScrollToLastItem(choice.bags.length);
  const includedWeight = formatIncludedBagWeight(
    traveler.getFreeBaggageAllowanceForLeg(legCode),
    isCarryOn,
    storefront,
  );

  return (
    <View style={styles.traveler}>
      <View style={styles.row}>
        <Initials person={traveler} size={36} color={getTravelerColor(travelerIndex)} />
        <View style={flexWithMinTextWidth}>
          <Text variant="title" level={3}>
            {traveler.firstName}
          </Text>
          {nextBag && (
            <Text variant="caption" tone="secondary">
              {t(
                nextBag.light
                  ? 'NATIVE_BOOKING_ANCILLARIES_MODAL_ADDITIONAL_BAGGAGE_ADD_ONE_FROM'
                  : 'NATIVE_BOOKING_ANCILLARIES_MODAL_ADDITIONAL_BAGGAGE_ADD_ONE',
                {
                  price: MessageFormat.formatPrice(
                    (nextBag.light ?? nextBag.regular).getTotal(legCode),
                    currencyCode,
                  ),
                },
              )}
            </Text>
          )}
        </View>
        {extraBags.length > 0 && (
          <NumberInput
            label={`${t('NATIVE_BOOKING_ANCILLARIES_BAGGAGE_TITLE')}: ${traveler.firstName}`}
            value={choice.bags.length}
            minValue={0}
            maxValue={extraBags.length - choice.specialBags.length}
            freeBaggageChecked={includedCount}
            onChange={(count) => change((current) => setNumberOfBags(current, count))}
          />
        )}
      </View>
      {Array.from({ length: includedCount }, (_, bagIndex) => (
        <AmountRow
          key={bagIndex}
          name={
            <NameAndDetail
              name={getBagTitle(bagIndex + 1)}
              detail={
                includedWeight &&
                t('NATIVE_BOOKING_CART_BAGGAGE_SUBTITLE', { value: includedWeight })
              }
            />
          }
          amount={<IncludedLabel>{t('NATIVE_INCLUDING')}</IncludedLabel>}
        />
      ))}
      {choice.bags.map((weight, bagIndex) => (
        <View key={bagIndex} ref={bagIndex === choice.bags.length - 1 ? lastBag : undefined}>
          <ExtraBag
            title={getBagTitle(includedCount + bagIndex + 1)}
            option={extraBags[bagIndex]!}
            weight={weight}
            legCode={legCode}
            onSelect={(newWeight) =>
              change((current) => setBagWeight(current, bagIndex, newWeight))
            }
          />
        </View>
      ))}
      {availableBags.specialBags.length > 0 && (
        <SpecialBags
          {...{ availableBags, choice, currencyCode }}
          onChange={change}
          travelerName={traveler.firstName ?? ''}
        />
      )}
      {choice.bags.length + choice.specialBags.length > 0 && (
        <Text variant="figure" style={styles.total}>
          {`${MessageFormat.formatCurrency(getBagTotal(availableBags, choice))} `}
          <Text variant="caption">{currencyCode}</Text>
        </Text>
      )}
    </View>
  );
});

const styles = StyleSheet.create({
  traveler: {
    gap: 12,
    marginTop: 12,
    paddingTop: 16,
    borderTopWidth: StyleSheet.hairlineWidth,
    borderTopColor: colors.GREY_LIGHT,
  },
  row: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center', gap: 12 },
  total: { alignSelf: 'flex-end' },
});

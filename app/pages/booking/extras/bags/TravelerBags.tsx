import { memo } from 'react';
import { StyleSheet, View } from 'react-native';

import { NumberInput } from '#/components/controls/number-input';
import { AmountRow } from '#/components/layout/AmountRow';
import { Initials } from '#/components/layout/Initials';
import { roomForWords } from '#/components/layout/roomForWords';
import { NameAndDetail, Text, useTexts } from '#/components/text';
import { MessageFormat } from '#/config/MessageFormat';
import { colors } from '#/config/theme';
import type { BookingTravelerUIModel } from '#/models/booking/BookingTravelerUIModel';
import { colorOfTraveler } from '#/models/booking/travelerColorList';
import { useConfig } from '#/store/storeHooks';

import { Included } from '../Included';
import {
  type BagChoice,
  type BagSale,
  getBagTotal,
  setBagWeight,
  setNumberOfBags,
} from './bagChoices';
import { ExtraBag } from './ExtraBag';
import { SpecialBags } from './SpecialBags';
import { useBagTitle } from './useBagTitle';
import { useShownWhole } from './useShownWhole';
import { weighIncluded } from './weights';

interface Props {
  traveler: BookingTravelerUIModel;
  /** The places of the leg, and of the traveller in the list. */
  leg: number;
  index: number;
  sale: BagSale;
  choice: BagChoice;
  isCarryOn: boolean;
  currencyCode: string;
  onChange: (leg: number, index: number, make: (choice: BagChoice) => BagChoice) => void;
}

/** What one traveller takes along on one leg: the bags of the fare, more of them, and special ones. */
export const TravelerBags = memo((props: Props) => {
  const { traveler, leg, index, sale, choice, isCarryOn, currencyCode } = props;
  const change = (make: (known: BagChoice) => BagChoice) => props.onChange(leg, index, make);
  const { legCode, included, places } = sale;
  const t = useTexts();
  const { storefront } = useConfig();
  const getTitle = useBagTitle();
  const next = places[choice.bags.length];
  const lastBag = useShownWhole(choice.bags.length);
  const includedWeight = weighIncluded(
    traveler.getFreeBaggageAllowanceForLeg(legCode),
    isCarryOn,
    storefront,
  );

  return (
    <View style={styles.traveler}>
      <View style={styles.row}>
        <Initials person={traveler} size={36} color={colorOfTraveler(index)} />
        <View style={roomForWords}>
          <Text variant="title" level={3}>
            {traveler.firstName}
          </Text>
          {next && (
            <Text variant="caption" tone="quiet">
              {t('NATIVE_BOOKING_ANCILLARIES_MODAL_ADDITIONAL_BAGGAGE_ADD_ONE', {
                price: MessageFormat.formatPrice(next.regular.getTotal(legCode), currencyCode),
              })}
            </Text>
          )}
        </View>
        {places.length > 0 && (
          <NumberInput
            label={`${t('NATIVE_BOOKING_ANCILLARIES_BAGGAGE_TITLE')}: ${traveler.firstName}`}
            value={choice.bags.length}
            minValue={0}
            maxValue={places.length - choice.special.length}
            freeBaggageChecked={included}
            onChange={(count) => change((known) => setNumberOfBags(known, count))}
          />
        )}
      </View>
      {Array.from({ length: included }, (_, place) => (
        <AmountRow
          key={place}
          name={
            <NameAndDetail
              name={getTitle(place + 1)}
              detail={
                includedWeight &&
                t('NATIVE_BOOKING_CART_BAGGAGE_SUBTITLE', { value: includedWeight })
              }
            />
          }
          amount={<Included>{t('NATIVE_INCLUDING')}</Included>}
        />
      ))}
      {choice.bags.map((weight, place) => (
        <View key={place} ref={place === choice.bags.length - 1 ? lastBag : undefined}>
          <ExtraBag
            title={getTitle(included + place + 1)}
            place={places[place]!}
            weight={weight}
            legCode={legCode}
            onChoose={(chosen) => change((known) => setBagWeight(known, place, chosen))}
          />
        </View>
      ))}
      {sale.special.length > 0 && (
        <SpecialBags
          {...{ sale, choice, currencyCode }}
          onChange={change}
          owner={traveler.firstName ?? ''}
        />
      )}
      {choice.bags.length + choice.special.length > 0 && (
        <Text variant="figure" style={styles.total}>
          {`${MessageFormat.formatCurrency(getBagTotal(sale, choice))} `}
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

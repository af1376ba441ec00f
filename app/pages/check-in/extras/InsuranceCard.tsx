import { useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { Link } from '#/components/controls/link';
import type { Insured } from '#/models/rules/covers';
import { Former, Text, useTexts } from '#/components/text';
import { MessageFormat } from '#/config/MessageFormat';
import { NavigationService } from '#/config/NavigationService';
import { ScreenNames } from '#/config/ScreenNames';

import type { AncillaryUIModel } from '#/models/cart/AncillaryUIModel';

import { AddRow } from './AddRow';
import { getDiscount } from './chosenExtras';
import { ExtraFrame, ExtraStatus } from './ExtraFrame';
import { PaidCovers } from './PaidCovers';
import {
  countCovers,
  getPartyState,
  getStatePicture,
  isAllPaid,
} from '../shared/insurance/summary';

interface Props {
  /** The basic insurance, with which every choice begins. */
  product?: AncillaryUIModel;
  people: readonly Insured[];
  isDomestic: boolean;
  isManageBooking: boolean;
  /** Brings the choice into the cart. */
  onSave: (people: readonly Insured[]) => Promise<unknown>;
}

const Summary = ({ people, isManageBooking }: Pick<Props, 'people' | 'isManageBooking'>) => {
  const t = useTexts();
  return countCovers(people, !isManageBooking).map(({ title, count }) => (
    <View key={title} style={styles.row}>
      <Text style={styles.name}>{t(title)}</Text>
      <Text tone="quiet">
        {`${count} ${t(count === 1 ? 'NATIVE_ANCILLARIES_ADD_PAX2' : 'NATIVE_ANCILLARIES_ADD_PAX')}`}
      </Text>
    </View>
  ));
};

/** The travel insurance of the whole party, which each passenger can put together. */
export const InsuranceCard = (props: Props) => {
  const { product, people, isDomestic, isManageBooking, onSave } = props;
  const t = useTexts();
  const [isShowingPaid, setShowingPaid] = useState(false);
  const state = getPartyState(people);
  const key = state === 'NONE' ? 'NATIVE_EXTRAS_PI' : (`NATIVE_EXTRAS_PI_${state}` as const);
  const { total: price = 0, currencyCode = '' } = product?.currency ?? {};
  const { oldPrice, badge } = getDiscount(price, product?.discountValue);
  const isPaid = isAllPaid(people);

  const choose = () =>
    NavigationService.showModal({
      screen: ScreenNames.COVERAGE_INFORMATION,
      passProps: { people, isDomestic, currencyCode, onSave },
    });
  const showPaid = () => setShowingPaid(true);
  const explain = () =>
    NavigationService.showOverlay({
      screen: ScreenNames.MODAL_COVERAGE,
      passProps: { isDomestic },
    });

  return (
    <ExtraFrame
      product={{
        ...product,
        headline: t(`${key}_TITLE`),
        subtitle: t(`${key}_DESC`),
        backgroundImage: getStatePicture(state) ?? product?.backgroundImage,
      }}
      badge={badge}
    >
      {(state === 'NONE' || !isManageBooking) && (
        <Link
          accessibilityLabel={`${t('NATIVE_ANCILLARIES_MORE_INFORMATION')}: ${t('NATIVE_EXTRAS_PI_TITLE')}`}
          onPress={explain}
        >
          {t('NATIVE_ANCILLARIES_MORE_INFORMATION')}
        </Link>
      )}
      {state === 'NONE' ? (
        <AddRow
          product={product}
          name={t('NATIVE_EXTRAS_PI_TITLE')}
          {...{ price, oldPrice, currencyCode }}
          isLowest={isManageBooking}
          onAdd={choose}
        />
      ) : (
        <>
          {isManageBooking && oldPrice !== undefined && (
            <Former>{MessageFormat.formatPrice(oldPrice, currencyCode)}</Former>
          )}
          {state !== 'ALL' && <Summary people={people} isManageBooking={isManageBooking} />}
          <View style={[styles.row, styles.ends]}>
            <Link color="GREY" underline underlineColor="" onPress={isPaid ? showPaid : choose}>
              {t(isPaid ? 'NATIVE_ANCILLARIES_VIEW_DETAIL' : 'NATIVE_ANCILLARIES_MODIFY')}
            </Link>
            <ExtraStatus>
              {t(
                isPaid
                  ? 'NATIVE_BOOKING_TRAVELER_INSURANCE_PAID'
                  : 'NATIVE_BOOKING_ANCILLARY_ADDED',
              )}
            </ExtraStatus>
          </View>
        </>
      )}
      <PaidCovers people={people} isVisible={isShowingPaid} onClose={() => setShowingPaid(false)} />
    </ExtraFrame>
  );
};

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: 12 },
  name: { flex: 1 },
  ends: { justifyContent: 'space-between' },
});

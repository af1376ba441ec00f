import { useState } from 'react';
import { StyleSheet, View } from 'react-native';

import Link from '#/components/controls/link/Link';
import { getLowestCoverPrice, type InsuredTraveler } from '#/models/rules/covers';
import { StrikethroughText, Text, useTranslations } from '#/components/text';
import { MessageFormat } from '#/config/MessageFormat';
import { NavigationService } from '#/config/NavigationService';
import { ScreenNames } from '#/config/ScreenNames';

import type { AncillaryUIModel } from '#/models/cart/AncillaryUIModel';

import { AddExtraRow } from './AddExtraRow';
import { getDiscount } from './extraSelection';
import { ExtraCardLayout, ExtraStatus } from './ExtraCardLayout';
import { PaidCovers } from './PaidCovers';
import {
  countCovers,
  getCoverageStatus,
  getStatusImagePath,
  areAllCoversPaid,
} from '../shared/insurance/coverageStatus';

interface Props {
  product?: AncillaryUIModel;
  travelers: readonly InsuredTraveler[];
  isDomestic: boolean;
  isManageBooking: boolean;
  onSave: (travelers: readonly InsuredTraveler[]) => Promise<unknown>;
}

const CoverSummary = ({
  travelers,
  isManageBooking,
}: Pick<Props, 'travelers' | 'isManageBooking'>) => {
  const t = useTranslations();
  return countCovers(travelers, !isManageBooking).map(({ title, count }) => (
    <View key={title} style={styles.row}>
      <Text style={styles.name}>{t(title)}</Text>
      <Text tone="secondary">
        {`${count} ${t(count === 1 ? 'NATIVE_ANCILLARIES_ADD_PAX2' : 'NATIVE_ANCILLARIES_ADD_PAX')}`}
      </Text>
    </View>
  ));
};

export const InsuranceCard = (props: Props) => {
  const { product, travelers, isDomestic, isManageBooking, onSave } = props;
  const t = useTranslations();
  const [isShowingPaid, setIsShowingPaid] = useState(false);
  const status = getCoverageStatus(travelers);
  const key = status === 'NONE' ? 'NATIVE_EXTRAS_PI' : (`NATIVE_EXTRAS_PI_${status}` as const);
  const { total: basicPrice = 0, currencyCode = '' } = product?.currency ?? {};
  const { oldPrice, badge } = getDiscount(basicPrice, product?.discountValue);
  const price = isManageBooking ? getLowestCoverPrice(travelers) : basicPrice;
  const isPaid = areAllCoversPaid(travelers);

  const openCoverSelection = () =>
    NavigationService.showModal({
      screen: ScreenNames.COVERAGE_INFORMATION,
      passProps: { travelers, isDomestic, currencyCode, onSave },
    });
  const showPaid = () => setIsShowingPaid(true);
  const openCoverageDetails = () =>
    NavigationService.showOverlay({
      screen: ScreenNames.MODAL_COVERAGE,
      passProps: { isDomestic },
    });

  return (
    <ExtraCardLayout
      product={{
        ...product,
        headline: t(`${key}_TITLE`),
        subtitle: t(`${key}_DESC`),
        backgroundImage: getStatusImagePath(status) ?? product?.backgroundImage,
      }}
      badge={badge}
    >
      {(status === 'NONE' || !isManageBooking) && (
        <Link
          accessibilityLabel={`${t('NATIVE_ANCILLARIES_MORE_INFORMATION')}: ${t('NATIVE_EXTRAS_PI_TITLE')}`}
          onPress={openCoverageDetails}
        >
          {t('NATIVE_ANCILLARIES_MORE_INFORMATION')}
        </Link>
      )}
      {status === 'NONE' ? (
        <AddExtraRow
          product={product}
          name={t('NATIVE_EXTRAS_PI_TITLE')}
          price={price}
          oldPrice={price === basicPrice ? oldPrice : undefined}
          currencyCode={currencyCode}
          isStartingPrice={isManageBooking}
          onAdd={openCoverSelection}
        />
      ) : (
        <>
          {isManageBooking && oldPrice !== undefined && (
            <StrikethroughText>
              {MessageFormat.formatPrice(oldPrice, currencyCode)}
            </StrikethroughText>
          )}
          {status !== 'ALL' && (
            <CoverSummary travelers={travelers} isManageBooking={isManageBooking} />
          )}
          <View style={[styles.row, styles.ends]}>
            <Link
              color="GREY"
              underline
              underlineColor=""
              onPress={isPaid ? showPaid : openCoverSelection}
            >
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
      <PaidCovers
        travelers={travelers}
        isVisible={isShowingPaid}
        onClose={() => setIsShowingPaid(false)}
      />
    </ExtraCardLayout>
  );
};

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: 12 },
  name: { flex: 1 },
  ends: { justifyContent: 'space-between' },
});

import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useDispatch, useSelector } from 'react-redux';

import { ButtonGeneral } from '#/components/controls/button-general/ButtonGeneral';
import Link from '#/components/controls/link/Link';
import { CheckboxRow } from '#/components/extras/CheckboxRow';
import { RadioRow } from '#/components/form/RadioRow';
import { OverlayFrame } from '#/components/overlays/overlay/OverlayFrame';
import { Text, useTranslations } from '#/components/text';
import { NavigationService } from '#/config/NavigationService';
import type { PropsOf } from '#/config/ScreenProps';
import { colors } from '#/config/theme';
import type { FlightFilters } from '#/reducers/bookingState';
import type { AppDispatch, RootState } from '#/store/asyncActions';
import { applyFilters } from '#/store/booking/bookingFlowActions';
import {
  countActiveFilters,
  getBookingFilters,
  getNonStopLegs,
  getQVLegs,
} from '#/store/booking/bookingResults';
import { TrackingActions } from '#/store/tracking/TrackingActions';

declare module '#/config/ScreenProps' {
  interface ScreenProps {
    BOOKING_FILTER: {
      legToSelect: number;
      onApplyFilters: () => void;
    };
  }
}

const sortLabels = {
  recommended: 'NATIVE_BOOKING_SORT_ITEM_RECOMMENDED',
  nonStop: 'NATIVE_BOOKING_SORT_ITEM_NUMBER_STOPOVERS',
  arrivalTime: 'NATIVE_BOOKING_SORT_ITEM_ARRIVAL_TIME',
  departureTime: 'NATIVE_BOOKING_SORT_ITEM_DEPARTURE_TIME',
} as const;
const sortKeys = Object.keys(sortLabels) as (keyof typeof sortLabels)[];

const formatCount = ({ length }: readonly unknown[]) => (length > 0 ? `(${length})` : undefined);

const BookingFilter = (props: PropsOf<'BOOKING_FILTER'>) => {
  const { componentId, legToSelect, onApplyFilters } = props;
  const t = useTranslations();
  const dispatch = useDispatch<AppDispatch>();
  const nonStopLegs = useSelector((state: RootState) => getNonStopLegs(state, legToSelect));
  const qvLegs = useSelector((state: RootState) => getQVLegs(state, legToSelect));
  const applied = useSelector((state: RootState) => getBookingFilters(state, legToSelect));
  const [filters, setFilters] = useState<FlightFilters>({
    ...applied,
    sortBy: applied?.sortBy || 'recommended',
  });
  const { sortBy = 'recommended', nonStop = '', QVLeg = '' } = filters;
  const change = (changes: FlightFilters) => setFilters({ ...filters, ...changes });

  const close = () => void NavigationService.dismissOverlay(componentId);
  const apply = () => {
    dispatch(
      TrackingActions.trackEventQuickFilter({
        searchFamily: 'NA',
        filterFamily: 'NA',
        legToSelect,
        isScale: !nonStop,
        isOperated: QVLeg,
      }),
    );
    dispatch(applyFilters(filters, legToSelect));
    onApplyFilters();
    close();
  };

  return (
    <OverlayFrame
      visible
      title={t('NATIVE_BOOKING_FILTER_RESULTS_PAGE_TITLE')}
      closeButtonColor="QV_BRAND_BLUE"
      onBack={close}
      onPress={close}
      ignoresBackdropPress
      sheetTop="35%"
      footer={
        <View style={styles.footer}>
          {countActiveFilters(filters) > 0 && (
            <Link underline onPress={() => setFilters({})}>
              {t('NATIVE_BOOKING_FILTER_CLEAR_CTA')}
            </Link>
          )}
          <ButtonGeneral size="big" style={styles.apply} onPress={apply}>
            {t('NATIVE_BOOKING_FILTER_SORT_CTA')}
          </ButtonGeneral>
        </View>
      }
    >
      <View style={styles.body}>
        <Text variant="title" level={2}>
          {t('NATIVE_BOOKING_FILTER_RESULTS_PAGE_TITLE')}
        </Text>
        <Text variant="strong" level={3}>
          {t('NATIVE_BOOKING_FILTER_ITEM_TITLE')}
        </Text>
        <View>
          {/* A checked filter can be unchecked even if no flight matches it. */}
          <CheckboxRow
            name={t('NATIVE_BOOKING_FILTER_ITEM_NO_STOPS')}
            detail={formatCount(nonStopLegs)}
            isChecked={nonStop !== ''}
            isLocked={nonStopLegs.length === 0 && !nonStop}
            onPress={() => change({ nonStop: nonStop ? '' : 'nonStop' })}
          />
          <CheckboxRow
            name={t('NATIVE_BOOKING_FILTER_ITEM_OPERATED_QV')}
            detail={formatCount(qvLegs)}
            isChecked={QVLeg !== ''}
            isLocked={qvLegs.length === 0 && !QVLeg}
            onPress={() => change({ QVLeg: QVLeg ? '' : 'QVLeg' })}
          />
        </View>
        <Text variant="strong" level={3}>
          {t('NATIVE_BOOKING_SORT_TITLE')}
        </Text>
        <View role="radiogroup" aria-label={t('NATIVE_BOOKING_SORT_TITLE')}>
          {sortKeys.map((order) => (
            <RadioRow
              key={order}
              isCompact
              isSelected={order === sortBy}
              onPress={() => change({ sortBy: order === sortBy ? '' : order })}
            >
              <Text>{t(sortLabels[order])}</Text>
            </RadioRow>
          ))}
        </View>
      </View>
    </OverlayFrame>
  );
};

const styles = StyleSheet.create({
  body: { gap: 12, padding: 20 },
  footer: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 16,
    padding: 16,
    borderTopWidth: StyleSheet.hairlineWidth,
    borderColor: colors.GREY_LIGHT,
  },
  apply: { flex: 1 },
});

export default BookingFilter;

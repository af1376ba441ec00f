import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useDispatch, useSelector } from 'react-redux';

import { ButtonGeneral } from '#/components/controls/button-general/ButtonGeneral';
import Card from '#/components/layout/card/Card';
import { SectionSeparator } from '#/components/layout/SectionSeparator';
import { useTranslations } from '#/components/text';
import { colors } from '#/config/theme';
import { useIsBusy } from '#/flows/engine/busyScreens';
import { useScreenId } from '#/platform/navigation';
import type { AppDispatch, RootState } from '#/store/asyncActions';
import { getSearchForm } from '#/store/booking/bookingSearch';

import { DatesField } from './DatesField';
import { FareFamilyField } from './FareFamilyField';
import { PassengersField } from './PassengersField';
import { RouteField } from './RouteField';
import { formIsValid } from './formIsValid';
import { startSearch } from './startSearch';
import { VoucherAndPointsFields } from './VoucherAndPointsFields';
import { getPointsBalance, type VoucherAndPoints } from './voucherAndPoints';

const FieldSeparator = () => <SectionSeparator color="GREY_LIGHT_EXTRA" />;

const SearchButton = ({ voucherAndPoints }: { voucherAndPoints: VoucherAndPoints }) => {
  const t = useTranslations();
  const componentId = useScreenId();
  const dispatch = useDispatch<AppDispatch>();
  const isComplete = useSelector((state: RootState) => formIsValid(getSearchForm(state)));
  const isLoading = useIsBusy();
  return (
    <View style={styles.button}>
      <ButtonGeneral
        disabled={!isComplete}
        isLoading={isLoading}
        onPress={() => dispatch(startSearch({ componentId, voucherAndPoints }))}
        size="big"
      >
        {t('TRANSACT_APP_SEARCH_FLIGHTS')}
      </ButtonGeneral>
    </View>
  );
};

export const FlightSearchForm = () => {
  const [selection, setSelection] = useState<VoucherAndPoints>({ voucher: false, points: false });
  // If the user signs out in the meantime, they have no points.
  const hasPoints = useSelector((state: RootState) => Boolean(getPointsBalance(state)));
  const voucherAndPoints = { ...selection, points: selection.points && hasPoints };
  return (
    <>
      <Card padding={0} style={styles.card}>
        <RouteField />
        <FieldSeparator />
        <DatesField />
        <FieldSeparator />
        <PassengersField />
        <SearchButton voucherAndPoints={voucherAndPoints} />
      </Card>
      <Card padding={0} style={styles.card}>
        <FareFamilyField />
        <FieldSeparator />
        <VoucherAndPointsFields voucherAndPoints={voucherAndPoints} onChange={setSelection} />
      </Card>
    </>
  );
};

const styles = StyleSheet.create({
  card: { overflow: 'hidden', backgroundColor: colors.WHITE },
  button: { padding: 16, paddingTop: 8 },
});

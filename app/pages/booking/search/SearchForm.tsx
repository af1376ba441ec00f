import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useDispatch, useSelector } from 'react-redux';

import { ButtonGeneral } from '#/components/controls/button-general';
import { Card } from '#/components/layout/card';
import { SectionSeparator } from '#/components/layout/SectionSeparator';
import { useTexts } from '#/components/text';
import { colors } from '#/config/theme';
import { useIsBusy } from '#/flows/engine/busyScreens';
import { useScreenId } from '#/platform/navigation';
import type { AppDispatch, RootState } from '#/store/asyncActions';
import { getSearchForm } from '#/store/bookingSearch';

import { DatesField } from './DatesField';
import { FareFamilyField } from './FareFamilyField';
import { PassengersField } from './PassengersField';
import { RouteField } from './RouteField';
import { formIsValid } from './searchValues';
import { startSearch } from './startSearch';
import { WaysToPay } from './WaysToPay';
import { getPoints, type WaysToPay as Ways } from './ways';

const Line = () => <SectionSeparator color="GREY_LIGHT_EXTRA" />;

const SearchButton = ({ ways }: { ways: Ways }) => {
  const t = useTexts();
  const componentId = useScreenId();
  const dispatch = useDispatch<AppDispatch>();
  const isComplete = useSelector((state: RootState) => formIsValid(getSearchForm(state)));
  const isLoading = useIsBusy();
  return (
    <View style={styles.button}>
      <ButtonGeneral
        disabled={!isComplete}
        isLoading={isLoading}
        onPress={() => dispatch(startSearch({ componentId, ways }))}
        size="big"
      >
        {t('TRANSACT_APP_SEARCH_FLIGHTS')}
      </ButtonGeneral>
    </View>
  );
};

/** Where, when and who; its values stay in the store, so that nothing is lost on the way. */
export const SearchForm = () => {
  const [chosen, choose] = useState<Ways>({ voucher: false, points: false });
  // Whoever signs out meanwhile has no points any more.
  const hasPoints = useSelector((state: RootState) => Boolean(getPoints(state)));
  const ways = { ...chosen, points: chosen.points && hasPoints };
  return (
    <>
      <Card padding={0} style={styles.card}>
        <RouteField />
        <Line />
        <DatesField />
        <Line />
        <PassengersField />
        <SearchButton ways={ways} />
      </Card>
      <Card padding={0} style={styles.card}>
        <FareFamilyField />
        <Line />
        <WaysToPay ways={ways} onChoose={choose} />
      </Card>
    </>
  );
};

const styles = StyleSheet.create({
  card: { overflow: 'hidden', backgroundColor: colors.WHITE },
  button: { padding: 16, paddingTop: 8 },
});

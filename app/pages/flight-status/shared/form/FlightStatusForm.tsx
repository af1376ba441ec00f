import { useState } from 'react';
import { useDispatch, useSelector } from 'react-redux';

import { ButtonGeneral } from '#/components/controls/button-general';
import { FormFrame } from '#/components/form/FormFrame';
import { TabPages } from '#/components/form/TabPages';
import { useStableCallback } from '#/components/page/useStableCallback';
import { useNextScreens } from '#/components/page/useNextScreens';
import { Text, useTexts } from '#/components/text';
import { NavigationService } from '#/config/NavigationService';
import { ScreenNames } from '#/config/ScreenNames';
import { colors } from '#/config/theme';
import { lookupTypes } from '#/services/lookupTypes';
import type { AppDispatch, RootState } from '#/store/asyncActions';

import { searchFlights } from './searchFlights';
import { getStartValues } from './searchValues';
import { StatusByAirportsForm } from './StatusByAirportsForm';
import { StatusByNumberForm } from './StatusByNumberForm';
import type { SearchFormState } from './useSearchForm';

const KINDS = [lookupTypes.AIRPORTS, lookupTypes.FLIGHT_NUMBER] as const;
const NEXT_SCREENS = [ScreenNames.AIRPORTS_MODAL, ScreenNames.FLIGHT_STATUS_RESULTS];

interface Props {
  componentId: string;
  /** The form stands in a modal of its own, where the results come on top of it. */
  isModal: boolean;
}

/** Finds flights by route or by number, and opens the page with what was found. */
export const FlightStatusForm = ({ componentId, isModal }: Props) => {
  const t = useTexts();
  useNextScreens(NEXT_SCREENS);
  const dispatch = useDispatch<AppDispatch>();
  const isConnected = useSelector(({ network }: RootState) => network.isConnected);
  const stored = useSelector(({ kx }: RootState) => kx.storedForm.flighStatusDetails);
  const [initialValues] = useState(() => getStartValues(stored));
  const [index, setIndex] = useState(0);
  const [forms, setForms] = useState<Partial<Record<string, SearchFormState>>>({});
  const form = forms[KINDS[index]!];

  const setFormValues = useStableCallback((state: SearchFormState) =>
    setForms((known) => ({ ...known, [state.values.lookupType]: state })),
  );
  const canSearch = form?.isValid && isConnected;
  const search = useStableCallback(() => {
    if (!canSearch) return undefined;
    const screen = ScreenNames.FLIGHT_STATUS_RESULTS;
    const opening = isModal
      ? NavigationService.push(componentId, { screen })
      : NavigationService.showModal({ screen });
    // What lies behind that screen by now is not rendered again for it.
    dispatch(searchFlights(form.values));
    return opening;
  });

  const subForm = { initialValues, setFormValues };
  return (
    <FormFrame
      footer={
        <>
          <Text tone="quiet" center>
            {t('NATIVE_FLIGHT_STATUS_BOTTOM_COPY')}
          </Text>
          <ButtonGeneral disabled={!canSearch} onPress={search} size="big">
            {t('NATIVE_FLIGHTSTATUS_SEARCH')}
          </ButtonGeneral>
        </>
      }
    >
      <TabPages
        color={colors.QV_LIGHT_BLUE}
        index={index}
        onIndexChange={setIndex}
        pages={[
          {
            key: 'first',
            title: t('NATIVE_FLIGHT_STATUS_ROUTE'),
            page: <StatusByAirportsForm {...subForm} />,
          },
          {
            key: 'second',
            title: t('NATIVE_FLIGHT_STATUS_FLIGHT_NUMBER'),
            page: <StatusByNumberForm {...subForm} onSubmit={search} />,
          },
        ]}
      />
    </FormFrame>
  );
};

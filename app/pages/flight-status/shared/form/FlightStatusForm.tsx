/*
 * Holds the two ways to search for a flight, by airports or by number, in tabs above one shared
 * search button. Each sub-form reports its values and validity through setFormValues, and the
 * button follows the report of the open tab. A search opens the results screen first and then
 * dispatches the request, whose outcome that screen reads from the store.
 */
import { useState } from 'react';
import { useDispatch, useSelector } from 'react-redux';

import { ButtonGeneral } from '#/components/controls/button-general/ButtonGeneral';
import { FormLayout } from '#/components/form/FormLayout';
import { TabView } from '#/components/form/TabView';
import { useStableCallback } from '#/components/page/useStableCallback';
import { usePreloadScreens } from '#/components/page/usePreloadScreens';
import { Text, useTranslations } from '#/components/text';
import { NavigationService } from '#/config/NavigationService';
import { ScreenNames } from '#/config/ScreenNames';
import { colors } from '#/config/theme';
import { lookupTypes } from '#/services/lookupTypes';
import type { AppDispatch, RootState } from '#/store/asyncActions';
import { useIsOnline } from '#/store/storeHooks';

import { searchFlightStatus } from './searchFlightStatus';
import { getInitialValues } from './searchValues';
import { StatusByAirportsForm } from './StatusByAirportsForm';
import { StatusByNumberForm } from './StatusByNumberForm';
import type { SearchFormState } from './useSearchForm';

/**
 * Must stay in the order of the tab pages below, because the tab index picks the lookup type: 0 is
 * airports, 1 is flight number.
 */
const LOOKUP_TYPES = [lookupTypes.AIRPORTS, lookupTypes.FLIGHT_NUMBER] as const;
const NEXT_SCREENS = [ScreenNames.AIRPORTS_MODAL, ScreenNames.FLIGHT_STATUS_RESULTS];

interface Props {
  componentId: string;
  isModal: boolean;
}

export const FlightStatusForm = ({ componentId, isModal }: Props) => {
  const t = useTranslations();
  usePreloadScreens(NEXT_SCREENS);
  const dispatch = useDispatch<AppDispatch>();
  const isOnline = useIsOnline();
  const stored = useSelector(({ kx }: RootState) => kx.storedForm.flighStatusDetails);
  // Read once on the first render, so later changes to the stored form do not reset what the user
  // has typed.
  const [initialValues] = useState(() => getInitialValues(stored));
  const [index, setIndex] = useState(0);
  // The latest report of each sub-form under its lookupType, so switching tabs loses neither. An
  // entry is missing until its form has reported.
  const [forms, setForms] = useState<Partial<Record<string, SearchFormState>>>({});
  const form = forms[LOOKUP_TYPES[index]!];

  // Builds on the current state, so two reports in the same render do not overwrite each other.
  const setFormValues = useStableCallback((state: SearchFormState) =>
    setForms((current) => ({ ...current, [state.values.lookupType]: state })),
  );
  // Falsy until the open tab has reported, which keeps the button disabled at first.
  const canSearch = form?.isValid && isOnline;
  // Checks canSearch again because the number form can submit without the button. The returned
  // value is the pending navigation, so the caller can wait for it.
  const search = useStableCallback(() => {
    if (!canSearch) return undefined;
    const screen = ScreenNames.FLIGHT_STATUS_RESULTS;
    // Inside a modal the results join that modal's stack; otherwise they open in a new one.
    const opening = isModal
      ? NavigationService.push(componentId, { screen })
      : NavigationService.showModal({ screen });
    // Dispatched last, so that the screen behind the results does not render again.
    dispatch(searchFlightStatus(form.values));
    return opening;
  });

  const subForm = { initialValues, setFormValues };
  return (
    <FormLayout
      footer={
        <>
          <Text tone="secondary" center>
            {t('NATIVE_FLIGHT_STATUS_BOTTOM_COPY')}
          </Text>
          <ButtonGeneral disabled={!canSearch} onPress={search} size="big">
            {t('NATIVE_FLIGHTSTATUS_SEARCH')}
          </ButtonGeneral>
        </>
      }
    >
      <TabView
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
    </FormLayout>
  );
};

import { useState } from 'react';

import { ButtonGeneral } from '#/components/controls/button-general/ButtonGeneral';
import { useAsyncCallback } from '#/components/controls/touchable/useAsyncCallback';
import { FormLayout } from '#/components/form/FormLayout';
import { TabView } from '#/components/form/TabView';
import { useStableCallback } from '#/components/page/useStableCallback';
import { PageComponent } from '#/components/page/PageComponent';
import { useTranslations } from '#/components/text';
import { NavigationService } from '#/config/NavigationService';
import { createTopBar } from '#/config/createTopBar';
import type { PropsOf } from '#/config/ScreenProps';
import { colors } from '#/config/theme';
import { showNoInternetMessage } from '#/config/showNoInternetMessage';
import type { PNRUIModel } from '#/models/trips/PNRUIModel';
import { getSsrRestrictedTravelers } from '#/models/trips/restrictedServices';
import { waitForPaint } from '#/platform/idle';
import { isConnected } from '#/platform/network';
import type { StorefrontData } from '#/reducers/storefront';
import type { Incident } from '#/services/incidents';
import { lookupTypes } from '#/services/lookupTypes';
import { type AppDispatch, isFailure } from '#/store/asyncActions';

import { addTrips } from './addTrips';
import { CodeForm } from './CodeForm';
import { LookupFailure } from './LookupFailure';
import { toTripSearch } from './lookupForm';
import { MemberForm } from './MemberForm';
import { RestrictedSSRModal } from './RestrictedSSRModal';
import type { LookupState } from './useLookupForm';

declare module '#/config/ScreenProps' {
  interface ScreenProps {
    ADD_PNR: {
      /** What is known of the trip already. */
      pnrCode?: string;
      /** Is told the code of the trip once the form has closed. */
      onAdded?: (pnrCode: string) => void;
    };
  }
}

interface Props extends PropsOf<'ADD_PNR'> {
  componentId: string;
  dispatch: AppDispatch;
  language: string;
  storefrontData?: StorefrontData;
}

const LOOKUP_TYPES = [lookupTypes.TICKET, lookupTypes.FREQUENT_FLYER] as const;

const Content = (props: Props) => {
  const { componentId, dispatch, language, storefrontData, pnrCode, onAdded } = props;
  const t = useTranslations();
  const [index, setIndex] = useState(0);
  const [forms, setForms] = useState<Partial<Record<string, LookupState>>>({});
  const [refused, setRefused] = useState<{ failure?: Incident; isTripOutdated?: boolean }>();
  /** Added, but for a traveller whom the app cannot check in: that is told first. */
  const [restricted, setRestricted] = useState<PNRUIModel>();
  const form = forms[LOOKUP_TYPES[index]!];

  const finish = async (pnr?: PNRUIModel) => {
    await NavigationService.dismissModal(componentId);
    if (pnr) onAdded?.(pnr.pnrCode);
  };
  const onChange = useStableCallback((state: LookupState) => {
    setForms((known) => ({ ...known, [String(state.values.lookupType)]: state }));
    setRefused(undefined);
  });
  const [isLoading, add] = useAsyncCallback(async () => {
    if (!form) return;
    setRefused(undefined);
    await waitForPaint();
    const found = await dispatch(addTrips(toTripSearch(form.values)));
    if (isFailure(found)) {
      setRefused({ failure: found.incident });
      return;
    }
    if (found === 'over') {
      setRefused({ isTripOutdated: true });
      return;
    }
    const [pnr] = found;
    if (!pnr) setRefused({});
    else if (getSsrRestrictedTravelers(pnr).length > 0) setRestricted(pnr);
    else await finish(pnr);
  });

  const isReady = form?.isValid === true && !isLoading;
  const submit = useStableCallback(() => {
    if (!isReady) return undefined;
    return isConnected() ? add() : showNoInternetMessage();
  });

  const codeForm = <CodeForm pnrCode={pnrCode} onChange={onChange} onSubmit={submit} />;
  return (
    <FormLayout
      footer={
        <>
          {refused && <LookupFailure {...refused} language={language} />}
          <ButtonGeneral
            disabled={!isReady}
            isLoading={isLoading}
            onPress={add}
            requireInternet
            size="big"
          >
            {t('NATIVE_MY_TRIPS_ADD_TRIP_TITLE')}
          </ButtonGeneral>
        </>
      }
    >
      {storefrontData?.addByFfnumber === 'true' ? (
        <TabView
          color={colors.QV_LIGHT_BLUE}
          index={index}
          onIndexChange={(next) => {
            setIndex(next);
            setRefused(undefined);
          }}
          pages={[
            {
              key: 'code',
              title: t('NATIVE_COMP_FLIGHTSEARCHFORM_RESERVATION_CODE'),
              page: codeForm,
            },
            {
              key: 'member',
              title: t('NATIVE_COMP_FLIGHTSEARCHFORM_CLUB_ALTIVA'),
              page: <MemberForm onChange={onChange} onSubmit={submit} />,
            },
          ]}
        />
      ) : (
        codeForm
      )}
      <RestrictedSSRModal
        data={getSsrRestrictedTravelers(restricted)[0]}
        isVisible={restricted !== undefined}
        onRequestClose={() => finish(restricted)}
      />
    </FormLayout>
  );
};

/** The screen ADD_PNR: finds a trip and adds it to My trips. */
export default class AddTrip extends PageComponent<Props> {
  static navigatorOptions = createTopBar({ title: 'NATIVE_PAGETITLE_MY_TRIPS', showClose: true });

  pageName = 'addPnr';
  Content = Content;
}

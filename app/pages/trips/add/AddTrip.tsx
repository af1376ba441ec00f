import { useState } from 'react';

import { ButtonGeneral } from '#/components/controls/button-general/ButtonGeneral';
import { useAsyncCallback } from '#/components/controls/touchable/useAsyncCallback';
import { asText } from '#/components/form/validation/fieldValidator';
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
import { waitForPaint } from '#/platform/idle';
import { isConnected } from '#/platform/network';
import type { StorefrontData } from '#/reducers/storefront';
import type { Incident } from '#/services/incidents';
import { lookupTypes } from '#/services/lookupTypes';
import { type AppDispatch, isFailure } from '#/store/asyncActions';

import { addTrips } from './addTrips';
import { CodeForm } from './CodeForm';
import { type CounterCheckIn, findCounterCheckIn } from './findCounterCheckIn';
import { LookupFailure } from './LookupFailure';
import { toTripSearch } from './lookupForm';
import { MemberForm } from './MemberForm';
import { RestrictedSSRModal } from './RestrictedSSRModal';
import type { LookupState } from './useLookupForm';

declare module '#/config/ScreenProps' {
  interface ScreenProps {
    ADD_PNR: {
      pnrCode?: string;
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
  const [lookupError, setLookupError] = useState<{
    failure?: Incident;
    isTripOutdated?: boolean;
  }>();
  /** The added trip, if a modal sends one of its travelers to the counter before the form closes. */
  const [restricted, setRestricted] = useState<CounterCheckIn & { pnr: PNRUIModel }>();
  const form = forms[LOOKUP_TYPES[index]!];

  const finish = async (pnr?: PNRUIModel) => {
    await NavigationService.dismissModal(componentId);
    if (pnr) onAdded?.(pnr.pnrCode);
  };
  const onChange = useStableCallback((state: LookupState) => {
    setForms((current) => ({ ...current, [String(state.values.lookupType)]: state }));
    setLookupError(undefined);
  });
  const [isLoading, add] = useAsyncCallback(async () => {
    if (!form) return;
    setLookupError(undefined);
    await waitForPaint();
    const found = await dispatch(addTrips(toTripSearch(form.values)));
    if (isFailure(found)) {
      setLookupError({ failure: found.incident });
      return;
    }
    if (found === 'too-old') {
      setLookupError({ isTripOutdated: true });
      return;
    }
    const [pnr] = found;
    const checkIn = pnr && findCounterCheckIn(pnr);
    if (!pnr) setLookupError({});
    else if (checkIn) setRestricted({ pnr, ...checkIn });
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
          {lookupError && (
            <LookupFailure
              {...lookupError}
              code={asText(form?.values.ticketNumber)}
              language={language}
            />
          )}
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
            setLookupError(undefined);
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
      {restricted && (
        <RestrictedSSRModal {...restricted} onRequestClose={() => finish(restricted.pnr)} />
      )}
    </FormLayout>
  );
};

export default class AddTrip extends PageComponent<Props> {
  static navigatorOptions = createTopBar({ title: 'NATIVE_PAGETITLE_MY_TRIPS', showClose: true });

  pageName = 'addPnr';
  Content = Content;
}

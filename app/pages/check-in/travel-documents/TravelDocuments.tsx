import { useEffect, useState } from 'react';
import { useDispatch, useSelector } from 'react-redux';

import { getLegAirline } from '#/analytics/legParameters';
import { type InjectedFormProps, withForm } from '#/components/form/engine/withForm';
import { useTravelerForm } from '#/components/form/useTravelerForm';
import { type StepControl, StepGuard, type StepTrip } from '#/components/step';
import { Notice } from '#/components/page/Notice';
import { Text, useTranslations } from '#/components/text';
import { NavigationService } from '#/config/NavigationService';
import { ScreenNames } from '#/config/ScreenNames';
import type { LegStepProps } from '#/flows/engine/FlowPassProps';
import { TIMATIC_VISA_INFO_FORM_ID } from '#/models/booking/formIds';
import { type FormTraveler, isLapInfant } from '#/models/cart/BookedInfantUIModel';
import type { CartPNR } from '#/models/cart/CartPNR';
import { TIMATIC_CONSTANTS } from '#/models/cart/timaticConstants';
import { STORED_DATE_FORMAT } from '#/models/forms/dateText';
import { getCheckInFormId } from '#/models/forms/getCheckInFormId';
import { Navigation } from '#/platform/navigation';
import { flushPendingEdits } from '#/platform/pending-edits';
import { useEffectEvent } from '#/platform/useEffectEvent';
import { getFormValues } from '#/reducers/form';
import { getCountryOfAirport } from '#/store/airportSelectors';
import type { AppDispatch, RootState } from '#/store/asyncActions';
import { TrackingActions } from '#/store/tracking/TrackingActions';

import { applyTravelerValues } from '../shared/applyTravelerValues';
import { confirmAction } from '../shared/confirmAction';
import { useProfilePassenger } from '../shared/useProfilePassenger';
import { useOpenNextScreen } from '../shared/useOpenNextScreen';
import { getMissingTravelInfo } from '../shared/findNextScreen';
import { ResidentCardFields } from './ResidentCardFields';
import {
  validateDocuments,
  type DocumentValues,
  hasEntryDocument,
  isDocumentExpiryWarning,
  type DocumentType,
  getProfileVisaValues,
  getDocumentValues,
  toTimaticValues,
} from './documentFields';
import { SelectableRow, DocumentTypePicker } from './DocumentTypePicker';
import { TravelerStep } from './TravelerStep';
import { useTravelerStep } from './useTravelerStep';
import { VisaFields } from './VisaFields';

interface Props {
  step: StepControl;
  trip: StepTrip;
  traveler: FormTraveler;
  isPartnerFlight: boolean;
}

/** Tells analytics that the papers were asked for, and what became of them. */
const useDocumentTracking = ({ step, trip: { pnr, leg } }: Props) => {
  const dispatch = useDispatch<AppDispatch>();
  const { passengerIndex = 0 } = step.props;
  const shared = {
    origin: leg.departureAirportCode ?? '',
    destination: leg.arrivalAirportCode ?? '',
    pnrCode: pnr.pnrCode,
  };
  const reportQuestion = useEffectEvent(() => {
    const airline = getLegAirline(leg);
    dispatch(TrackingActions.trackEventTimaticImpression({ ...shared, airline }));
  });
  useEffect(() => reportQuestion(), []);

  return (paper: DocumentType, saved: CartPNR) => {
    const { TRACKING_DOCUMENT_ETA, TRACKING_DOCUMENT_VISA } = TIMATIC_CONSTANTS;
    const traveler = saved.getTravelersListToTravelerForm()[passengerIndex];
    dispatch(
      TrackingActions.trackEventTimaticFilled({
        ...shared,
        document: paper === 'eta' ? TRACKING_DOCUMENT_ETA : TRACKING_DOCUMENT_VISA,
        timaticStatus: traveler?.timaticInfo?.status,
      }),
    );
  };
};

/** With what the papers begin: what the airline holds, else the visa in the member's profile. */
const useInitialDocumentValues = ({ traveler, trip: { leg } }: Props): DocumentValues => {
  const person = useProfilePassenger(traveler);
  const country = useSelector((state: RootState) =>
    getCountryOfAirport(state, leg.arrivalAirportCode),
  );
  const held = getDocumentValues(traveler);
  const papers = held.visaNumber ? held : { ...held, ...getProfileVisaValues(person, country) };
  // Either is for the country of arrival, so nobody has to look for it in a list.
  const { visaCountry = country, cardCountry = country } = papers;
  return { ...papers, visaCountry, cardCountry };
};

const DocumentsForm = withForm<Props>({
  destroyOnUnmount: false,
  validate: (values) => validateDocuments(values),
  isWarning: isDocumentExpiryWarning,
})((props: Props & InjectedFormProps) => {
  const { step, trip, traveler, isPartnerFlight, form, invalid, change, handleSubmit } = props;
  const t = useTranslations();
  const openNext = useOpenNextScreen(step);
  const report = useDocumentTracking(props);
  const papers = useInitialDocumentValues(props);
  const { readValues, markSaved } = useTravelerForm(
    form,
    {
      // A partner wants to have the papers typed in anew.
      ...(!isPartnerFlight && papers),
      paper: traveler.timaticInfo?.eTA ? 'eta' : undefined,
      departureDate: trip.leg.departureDateTime?.format(STORED_DATE_FORMAT),
    },
    ['departureDate'],
  );
  const paper = useSelector(
    (state: RootState) => (getFormValues(state, form) as DocumentValues).paper,
  );
  const [isSure, setSure] = useState(false);

  const counterText = t(
    isLapInfant(traveler)
      ? 'NATIVE_TIMATIC_NO_VISA_COUNTER_INFANT'
      : 'NATIVE_TIMATIC_NO_VISA_COUNTER',
  );

  const choose = (chosen?: DocumentType) => {
    setSure(false);
    change('paper', chosen);
  };
  const goOn = async () => {
    flushPendingEdits();
    // Only what the airline holds can be taken back.
    if (!paper || (paper === 'none' && !hasEntryDocument(traveler))) {
      markSaved();
      return openNext(trip.cart, 'visa');
    }
    const answers = toTimaticValues(readValues<DocumentValues>());
    const saved = await step.save(applyTravelerValues(trip.cart, traveler, answers));
    if (!saved) return undefined;
    // Whoever has begun anew meanwhile may have corrected it there.
    if (Navigation.isOpen(step.props.componentId)) markSaved();
    if (paper !== 'none') report(paper, saved);
    const { lacksVisa } = getMissingTravelInfo(saved, step.props.passengerIndex ?? 0);
    if (isPartnerFlight || paper === 'none' || !lacksVisa) return openNext(saved, 'visa');
    // It is no paper of that country, or not for this traveller.
    return confirmAction({
      title: t('NATIVE_TIMATIC_OTHER_PAPER'),
      message: counterText,
      confirmText: t('NATIVE_BUTTON_CONTINUE'),
      onConfirm: () => openNext(saved, 'visa'),
    });
  };

  const { flowObject, pnrCode, legCode, isModal, skipUpgrade, passengerIndex } = step.props;
  const openPassport = () =>
    NavigationService.push(step.props.componentId, {
      screen: ScreenNames.MY_TRIPS_CHECK_IN_PASSENGER_INFO,
      passProps: {
        ...{ flowObject, pnrCode, legCode, isModal, skipUpgrade, passengerIndex },
        resetForms: ['PassportInfoSection'],
      },
    });

  const isWithout = paper === 'none';
  return (
    <TravelerStep
      step={step}
      traveler={traveler}
      canContinue={paper !== undefined && !invalid && (isSure || !isPartnerFlight || !isWithout)}
      onContinue={goOn}
      onShowMissing={invalid ? handleSubmit : undefined}
    >
      <DocumentTypePicker
        chosen={paper}
        hasETA={trip.cart.isETA}
        isPartnerFlight={isPartnerFlight}
        onSelect={choose}
      />
      {paper === 'visa' && <VisaFields hasCamera={!isPartnerFlight} />}
      {paper === 'card' && <ResidentCardFields />}
      {isWithout && (
        <Notice
          kind="warning"
          title={t('NATIVE_TIMATIC_NO_VISA_WARNING')}
          action={{ label: t('NATIVE_TIMATIC_NO_VISA_CITIZEN'), onPress: openPassport }}
        >
          {isPartnerFlight ? (
            <SelectableRow
              label={t('NATIVE_TIMATIC_NO_VISA_CONFIRM')}
              isSelected={isSure}
              onPress={() => setSure(!isSure)}
            />
          ) : (
            <Text>{counterText}</Text>
          )}
        </Notice>
      )}
    </TravelerStep>
  );
});

interface TravelDocumentsProps extends LegStepProps {
  componentId: string;
  pageName: string;
  /** Another airline flies, and takes nobody whose papers are not in order. */
  isPartnerFlight?: boolean;
}

/** Asks a traveller for the paper that the country of arrival wants to see. */
export const TravelDocuments = ({ isPartnerFlight = false, ...props }: TravelDocumentsProps) => {
  const { step, stepData } = useTravelerStep(props);
  return (
    <StepGuard step={step} data={stepData}>
      {({ trip, traveler }) => (
        <DocumentsForm
          form={getCheckInFormId(TIMATIC_VISA_INFO_FORM_ID, trip.pnr.pnrCode, traveler)}
          {...{ step, trip, traveler, isPartnerFlight }}
        />
      )}
    </StepGuard>
  );
};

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
import { getEntryDocument } from '#/models/cart/timaticUpdates';
import { STORED_DATE_FORMAT } from '#/models/forms/dateText';
import { getCheckInFormId } from '#/models/forms/getCheckInFormId';
import { Navigation } from '#/platform/navigation';
import { flushPendingEdits } from '#/platform/pending-edits';
import { useEffectEvent } from '#/platform/useEffectEvent';
import { getForm, getFormValues, setFormNotes } from '#/reducers/form';
import type { AppDispatch, RootState } from '#/store/asyncActions';
import { getCountryOfAirport } from '#/store/content/airportSelectors';
import { TrackingActions } from '#/store/tracking/TrackingActions';

import { applyTravelerValues } from '../shared/applyTravelerValues';
import { confirmAction } from '../shared/confirmAction';
import { getNewerProfileValues } from '../shared/getNewerProfileValues';
import { useProfilePassenger } from '../shared/useProfilePassenger';
import { useOpenNextScreen } from '../shared/useOpenNextScreen';
import { getMissingTravelInfo } from '../shared/findNextScreen';
import { ResidentCardFields } from './ResidentCardFields';
import {
  validateDocuments,
  type DocumentValues,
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

const useDocumentTracking = ({ step, trip: { pnr, leg } }: Props) => {
  const dispatch = useDispatch<AppDispatch>();
  const { passengerIndex = 0 } = step.props;
  const shared = {
    origin: leg.departureAirportCode ?? '',
    destination: leg.arrivalAirportCode ?? '',
    pnrCode: pnr.pnrCode,
  };
  const trackImpression = useEffectEvent(() => {
    const airline = getLegAirline(leg);
    dispatch(TrackingActions.trackEventTimaticImpression({ ...shared, airline }));
  });
  useEffect(() => trackImpression(), []);

  return (type: DocumentType, saved: CartPNR) => {
    const { TRACKING_DOCUMENT_ETA, TRACKING_DOCUMENT_VISA } = TIMATIC_CONSTANTS;
    const traveler = saved.getTravelersListToTravelerForm()[passengerIndex];
    dispatch(
      TrackingActions.trackEventTimaticFilled({
        ...shared,
        document: type === 'eta' ? TRACKING_DOCUMENT_ETA : TRACKING_DOCUMENT_VISA,
        timaticStatus: traveler?.timaticInfo?.status,
      }),
    );
  };
};

const useInitialDocumentValues = ({
  form,
  traveler,
  trip: { cart, leg },
}: Props & { form: string }) => {
  const person = useProfilePassenger(traveler);
  const country = useSelector((state: RootState) =>
    getCountryOfAirport(state, leg.arrivalAirportCode),
  );
  const { profileValues: previousProfileValues, cardIssueDate } =
    useSelector((state: RootState) => getForm(state, form).notes) ?? {};
  const profileValues = getProfileVisaValues(person, country);
  const bookedValues = getDocumentValues(traveler);
  const documentValues: DocumentValues = {
    ...bookedValues,
    ...(bookedValues.visaNumber
      ? getNewerProfileValues({ profileValues, previousProfileValues, bookedValues })
      : profileValues),
  };
  const { visaCountry = country, cardCountry = country } = documentValues;
  const initialValues = { ...documentValues, cardIssueDate, visaCountry, cardCountry };
  const savedDocument = getEntryDocument(traveler, { isETA: cart.isETA, country });
  return { profileValues, initialValues, savedDocument };
};

const DocumentsForm = withForm<Props>({
  destroyOnUnmount: false,
  validate: (values) => validateDocuments(values),
  isWarning: isDocumentExpiryWarning,
})((props: Props & InjectedFormProps) => {
  const { step, trip, traveler, isPartnerFlight, form, invalid, change, handleSubmit } = props;
  const t = useTranslations();
  const openNext = useOpenNextScreen(step);
  const trackDocument = useDocumentTracking(props);
  const dispatch = useDispatch<AppDispatch>();
  const { initialValues, profileValues, savedDocument } = useInitialDocumentValues(props);
  const { readValues, markSaved } = useTravelerForm(
    form,
    {
      ...initialValues,
      paper: savedDocument,
      departureDate: trip.leg.departureDateTime?.format(STORED_DATE_FORMAT),
    },
    ['departureDate'],
  );
  const documentType = useSelector(
    (state: RootState) => (getFormValues(state, form) as DocumentValues).paper,
  );
  const [isConfirmed, setIsConfirmed] = useState(false);

  const counterText = t(
    isLapInfant(traveler)
      ? 'NATIVE_TIMATIC_NO_VISA_COUNTER_INFANT'
      : 'NATIVE_TIMATIC_NO_VISA_COUNTER',
  );

  const selectType = (type?: DocumentType) => {
    setIsConfirmed(false);
    change('paper', type);
  };
  const saveAndContinue = async () => {
    flushPendingEdits();
    // There is nothing to remove unless the server already has a document for this country.
    if (!documentType || (documentType === 'none' && !savedDocument)) {
      markSaved();
      return openNext(trip.cart, 'visa');
    }
    const values = readValues<DocumentValues>();
    // Saving an authorization again would remove a visa that another flight needs.
    const isSavedETA = documentType === 'eta' && savedDocument === 'eta';
    const saved = isSavedETA
      ? trip.cart
      : await step.save(applyTravelerValues(trip.cart, traveler, toTimaticValues(values)));
    if (!saved) return undefined;
    if (Navigation.isOpen(step.props.componentId)) {
      markSaved();
      dispatch(setFormNotes(form, { profileValues, cardIssueDate: values.cardIssueDate }));
    }
    if (documentType !== 'none') trackDocument(documentType, saved);
    const { lacksVisa } = getMissingTravelInfo(saved, step.props.passengerIndex ?? 0);
    if (isPartnerFlight || documentType === 'none' || !lacksVisa) return openNext(saved, 'visa');
    // The server does not accept the document for this country or this traveler.
    return confirmAction({
      title: t('NATIVE_TIMATIC_OTHER_PAPER'),
      message: t('NATIVE_TIMATIC_COUNTER_CHECKS'),
      confirmText: t('NATIVE_BUTTON_CONTINUE'),
      onConfirm: () => openNext(saved, 'visa'),
    });
  };

  const { flowObject, pnrCode, legCode, isModal, skipUpgrade, passengerIndex } = step.props;
  const openPassport = () =>
    NavigationService.push(step.props.componentId, {
      screen: ScreenNames.MY_TRIPS_CHECK_IN_PASSENGER_INFO,
      passProps: {
        flowObject,
        pnrCode,
        legCode,
        isModal,
        skipUpgrade,
        passengerIndex,
        resetForms: ['PassportInfoSection'],
      },
    });

  const hasNoDocument = documentType === 'none';
  return (
    <TravelerStep
      step={step}
      traveler={traveler}
      canContinue={
        documentType !== undefined &&
        !invalid &&
        (isConfirmed || !isPartnerFlight || !hasNoDocument)
      }
      onContinue={saveAndContinue}
      onShowMissing={invalid ? handleSubmit : undefined}
    >
      <DocumentTypePicker
        selected={documentType}
        hasETA={trip.cart.isETA}
        isPartnerFlight={isPartnerFlight}
        onSelect={selectType}
      />
      {documentType === 'visa' && <VisaFields hasCamera={!isPartnerFlight} />}
      {documentType === 'card' && <ResidentCardFields isPartnerFlight={isPartnerFlight} />}
      {hasNoDocument && (
        <Notice
          kind="warning"
          title={t('NATIVE_TIMATIC_NO_VISA_WARNING')}
          action={{ label: t('NATIVE_TIMATIC_NO_VISA_CITIZEN'), onPress: openPassport }}
        >
          {isPartnerFlight ? (
            <SelectableRow
              label={t('NATIVE_TIMATIC_NO_VISA_CONFIRM')}
              isSelected={isConfirmed}
              onPress={() => setIsConfirmed(!isConfirmed)}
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
  isPartnerFlight?: boolean;
}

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

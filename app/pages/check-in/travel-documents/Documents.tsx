import { useEffect, useState } from 'react';
import { useDispatch, useSelector } from 'react-redux';

import { getLegAirline } from '#/analytics/legParameters';
import { type InjectedFormProps, withForm } from '#/components/form/engine/withForm';
import { useTravelerForm } from '#/components/form/useTravelerForm';
import { type StepControl, StepOf, type StepTrip } from '#/components/step';
import { Notice } from '#/components/page/Notice';
import { Text, useTexts } from '#/components/text';
import { NavigationService } from '#/config/NavigationService';
import { ScreenNames } from '#/config/ScreenNames';
import type { LegStepProps } from '#/flows/engine/FlowPassProps';
import { TIMATIC_VISA_INFO_FORM_ID } from '#/models/booking/formIds';
import { type FormTraveler, isLapInfant } from '#/models/cart/BookedInfantUIModel';
import type { CartPNR } from '#/models/cart/CartPNR';
import { TIMATIC_CONSTANTS } from '#/models/cart/timaticConstants';
import { STORED_DATE } from '#/models/forms/dateText';
import { getTravelerForm } from '#/models/forms/travelerForm';
import { Navigation } from '#/platform/navigation';
import { flushPendingEdits } from '#/platform/pending-edits';
import { useEffectEvent } from '#/platform/useEffectEvent';
import { getFormValues } from '#/reducers/form';
import { getCountryOfAirport } from '#/store/airportSelectors';
import type { AppDispatch, RootState } from '#/store/asyncActions';
import { TrackingActions } from '#/store/tracking/TrackingActions';

import { answerFor } from '../shared/answerFor';
import { askFirst } from '../shared/askFirst';
import { useKnownPerson } from '../shared/useKnownPerson';
import { useNextScreen } from '../shared/useNextScreen';
import { readMissingPapers } from '../shared/whereNext';
import { CardFields } from './CardFields';
import {
  checkDocuments,
  type DocumentValues,
  holdsPaper,
  isOnlyWarning,
  type Paper,
  readKnownVisa,
  readPapers,
  toAnswers,
} from './documentFields';
import { CheckRow, PaperChoice } from './PaperChoice';
import { StepOfTraveler } from './StepOfTraveler';
import { useOpenTraveler } from './useOpenTraveler';
import { VisaFields } from './VisaFields';

interface Props {
  step: StepControl;
  trip: StepTrip;
  traveler: FormTraveler;
  isPartners: boolean;
}

/** Tells analytics that the papers were asked for, and what became of them. */
const useDocumentReports = ({ step, trip: { pnr, leg } }: Props) => {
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

  return (paper: Paper, saved: CartPNR) => {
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
const usePapers = ({ traveler, trip: { leg } }: Props): DocumentValues => {
  const person = useKnownPerson(traveler);
  const country = useSelector((state: RootState) =>
    getCountryOfAirport(state, leg.arrivalAirportCode),
  );
  const held = readPapers(traveler);
  const papers = held.visaNumber ? held : { ...held, ...readKnownVisa(person, country) };
  // Either is for the country of arrival, so nobody has to look for it in a list.
  const { visaCountry = country, cardCountry = country } = papers;
  return { ...papers, visaCountry, cardCountry };
};

const DocumentsForm = withForm<Props>({
  destroyOnUnmount: false,
  validate: (values) => checkDocuments(values),
  isWarning: isOnlyWarning,
})((props: Props & InjectedFormProps) => {
  const { step, trip, traveler, isPartners, form, invalid, change, handleSubmit } = props;
  const t = useTexts();
  const openNext = useNextScreen(step);
  const report = useDocumentReports(props);
  const papers = usePapers(props);
  const { readValues, settle } = useTravelerForm(
    form,
    {
      // A partner wants to have the papers typed in anew.
      ...(!isPartners && papers),
      paper: traveler.timaticInfo?.eTA ? 'eta' : undefined,
      departureDate: trip.leg.departureDateTime?.format(STORED_DATE),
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

  const choose = (chosen?: Paper) => {
    setSure(false);
    change('paper', chosen);
  };
  const goOn = async () => {
    flushPendingEdits();
    // Only what the airline holds can be taken back.
    if (!paper || (paper === 'none' && !holdsPaper(traveler))) {
      settle();
      return openNext(trip.cart, 'visa');
    }
    const answers = toAnswers(readValues<DocumentValues>());
    const saved = await step.save(answerFor(trip.cart, traveler, answers));
    if (!saved) return undefined;
    // Whoever has begun anew meanwhile may have corrected it there.
    if (Navigation.isOpen(step.props.componentId)) settle();
    if (paper !== 'none') report(paper, saved);
    const { lacksVisa } = readMissingPapers(saved, step.props.passengerIndex ?? 0);
    if (isPartners || paper === 'none' || !lacksVisa) return openNext(saved, 'visa');
    // It is no paper of that country, or not for this traveller.
    return askFirst({
      title: t('NATIVE_TIMATIC_OTHER_PAPER'),
      message: counterText,
      yes: t('NATIVE_BUTTON_CONTINUE'),
      onYes: () => openNext(saved, 'visa'),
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
    <StepOfTraveler
      step={step}
      traveler={traveler}
      canGoOn={paper !== undefined && !invalid && (isSure || !isPartners || !isWithout)}
      onContinue={goOn}
      onShowMissing={invalid ? handleSubmit : undefined}
    >
      <PaperChoice
        chosen={paper}
        hasETA={trip.cart.isETA}
        isPartners={isPartners}
        onChoose={choose}
      />
      {paper === 'visa' && <VisaFields hasCamera={!isPartners} />}
      {paper === 'card' && <CardFields />}
      {isWithout && (
        <Notice
          kind="warning"
          title={t('NATIVE_TIMATIC_NO_VISA_WARNING')}
          action={{ label: t('NATIVE_TIMATIC_NO_VISA_CITIZEN'), onPress: openPassport }}
        >
          {isPartners ? (
            <CheckRow
              label={t('NATIVE_TIMATIC_NO_VISA_CONFIRM')}
              isChosen={isSure}
              onPress={() => setSure(!isSure)}
            />
          ) : (
            <Text>{counterText}</Text>
          )}
        </Notice>
      )}
    </StepOfTraveler>
  );
});

interface ScreenProps extends LegStepProps {
  componentId: string;
  pageName: string;
  /** Another airline flies, and takes nobody whose papers are not in order. */
  isPartners?: boolean;
}

/** Asks a traveller for the paper that the country of arrival wants to see. */
export const Documents = ({ isPartners = false, ...props }: ScreenProps) => {
  const { step, turn } = useOpenTraveler(props);
  return (
    <StepOf step={step} work={turn}>
      {({ trip, traveler }) => (
        <DocumentsForm
          form={getTravelerForm(TIMATIC_VISA_INFO_FORM_ID, trip.pnr.pnrCode, traveler)}
          {...{ step, trip, traveler, isPartners }}
        />
      )}
    </StepOf>
  );
};

import { openForm } from '#/components/form/openForm';
import { isManageBooking } from '#/config/flowTypes';
import { getStepCart, type StepOfLeg } from '#/flows/stepCart';
import { PASSENGER_INFO_FORM_ID } from '#/models/booking/formIds';
import { type FormTraveler, isLapInfant } from '#/models/cart/BookedInfantUIModel';
import { preparePhoneNumbers } from '#/models/cart/transformPhoneData';
import { getTravelerForm } from '#/models/forms/travelerForm';
import type { FormValues } from '#/models/forms/valuePath';
import { findKnownPerson } from '#/models/person/findKnownPerson';
import type { UserProfilePassengerUIModel } from '#/models/profile/UserProfilePassengerUIModel';
import { getFormValues, setSyncErrors } from '#/reducers/form';
import { getIncidentFromAPI } from '#/services/incidents';
import { getLegUIModelByPNRCodeAndLegCode } from '#/store/api/reservationSelectors';
import { type AppThunk, Failure, isFailure } from '#/store/asyncActions';
import { arrangeResidents } from '#/store/insuranceActions';
import { getMember, getStorefront, getStorefrontData } from '#/store/sessionSelectors';
import { TrackingActions } from '#/store/tracking/TrackingActions';

import { openManagedCart } from '../shared/openManagedCart';
import type { PassengerFacts } from './completeness';
import { passengerInfoValidation, type SectionKey } from './passengerFields';
import { getStartingValues } from './startingValues';

/** The traveller whose turn it is, as the booking knew them when the page opened. */
export interface OpenedPassenger {
  form: string;
  traveler: FormTraveler;
  passengerIndex: number;
  /** The place of the leg in the trip. */
  legIndex: number;
  travelersNumber: number;
  /** What is given here can hold for others too. */
  isFirstOfSeveral: boolean;
  isContactTracingUSA: boolean;
  /** Who of the member's people this is. */
  person?: UserProfilePassengerUIModel;
  facts: PassengerFacts;
  /** What the booking has settled, and nobody changes here. */
  lockedFields: readonly string[];
}

/** What the airline wants to know, which may have changed since somebody began to type. */
const REQUIREMENTS = [
  'requiredTravelDocument',
  'requiredCountryOfResidence',
  'requiredDestinationAddress',
  'requiredEmergencyContact',
  'dateToTravel',
  'paxType',
] as const;

const BOOKED_FIELDS = ['gender', 'dateOfBirth', 'frequentFlyerProgram', 'frequentFlyerNumber'];

/** What the booking tells, unless it is wrong: somebody has to be able to mend it. */
const findLockedFields = (traveler: FormTraveler, values: FormValues) => {
  const errors = passengerInfoValidation(values);
  return BOOKED_FIELDS.filter((name) => Reflect.get(traveler, name) && !errors[name]);
};

const REGIONS_WITH_CONTACT = ['Europe', 'USA & Canada', 'Asia'];

interface Turn extends StepOfLeg {
  passengerIndex?: number;
  resetForms?: readonly SectionKey[];
}

/** A company's contract may give its travellers benefits. */
const reportCompany =
  (pnrCode: string): AppThunk =>
  (dispatch, getState) => {
    const record = getState().manageCarts.pnrs.find((held) => held.pnrCode === pnrCode);
    if (!record?.clid?.applyCorporateBenefit) return;
    dispatch(
      TrackingActions.trackEventCoorporatePNRLookup({
        PNR: pnrCode,
        corporateRecognitionData: record.clid,
      }),
    );
  };

/** Gets everything ready that the page of one passenger shows. */
export const openPassenger =
  (turn: Turn): AppThunk<Promise<OpenedPassenger | Failure>> =>
  async (dispatch, getState) => {
    const { flowObject, pnrCode, legCode = '', passengerIndex = 0, resetForms = [] } = turn;
    const isManaged = isManageBooking(flowObject);
    if (isManaged && passengerIndex === 0) {
      // A single traveller comes here without the choice of travellers, which gets this ready else.
      const managed = await dispatch(openManagedCart(turn));
      if (isFailure(managed)) return managed;
    }
    await preparePhoneNumbers();
    const state = getState();
    const cart = getStepCart(state, turn);
    const list = cart?.getTravelersListToTravelerForm() ?? [];
    const traveler = list[passengerIndex];
    if (!cart || !traveler) {
      return new Failure(getIncidentFromAPI(new Error('The cart has no such passenger')));
    }

    const leg = getLegUIModelByPNRCodeAndLegCode(state, pnrCode, legCode);
    const person = findKnownPerson(getMember(state), traveler);
    const values = getStartingValues({
      cart,
      traveler,
      departure: leg?.departureDateTime,
      countries: state.country.countryContent,
      person,
    });
    const region = state.airport.airportsMapModel.getAirportByCode(
      leg?.arrivalAirportCode ?? '',
    )?.region;
    const isInfant = isLapInfant(traveler);
    const forms = list.map((each) => getTravelerForm(PASSENGER_INFO_FORM_ID, pnrCode, each));
    const form = forms[passengerIndex]!;
    dispatch(arrangeResidents(forms));
    if (passengerIndex === 0) dispatch(reportCompany(pnrCode));
    dispatch(openForm(form, values, REQUIREMENTS));
    dispatch(setSyncErrors(form, passengerInfoValidation(getFormValues(getState(), form))));
    return {
      form,
      traveler,
      passengerIndex,
      legIndex: (leg?.legNumber ?? 1) - 1,
      travelersNumber: list.length,
      isFirstOfSeveral: !isInfant && passengerIndex === 0 && cart.travelerInfo.size > 1,
      isContactTracingUSA: cart.isContactTracingUSA,
      person,
      facts: {
        isInfant,
        isManageBooking: isManaged,
        asksResidence: getStorefront(state) === 'us',
        asksAgain: resetForms,
        hasWheelchair:
          !cart.seamlessCheckin || getStorefrontData(state)?.turnonWheelChair === 'true',
        canDeclineContact: !REGIONS_WITH_CONTACT.includes(region ?? ''),
      },
      lockedFields: findLockedFields(traveler, values),
    };
  };

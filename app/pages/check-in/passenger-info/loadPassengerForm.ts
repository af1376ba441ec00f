import { openForm } from '#/components/form/openForm';
import { isManageBooking } from '#/config/flowTypes';
import { getStepCart, saveStepCart, type StepTarget } from '#/flows/stepCart';
import { PASSENGER_INFO_FORM_ID } from '#/models/booking/formIds';
import { type FormTraveler, isLapInfant } from '#/models/cart/BookedInfantUIModel';
import type { CartPNR } from '#/models/cart/CartPNR';
import { loadPhoneNumberLibrary } from '#/models/cart/transformPhoneData';
import { getCheckInFormId } from '#/models/forms/getCheckInFormId';
import { type FormValues, isDeepEqual } from '#/models/forms/valuePath';
import { findProfilePassenger } from '#/models/person/findProfilePassenger';
import { flushPendingEdits } from '#/platform/pending-edits';
import { change, getFormValues, initialize, setFormNotes, setSyncErrors } from '#/reducers/form';
import { getIncidentFromAPI } from '#/services/incidents';
import { getCountryOfAirport } from '#/store/airportSelectors';
import {
  getLegUIModelByPNRCodeAndLegCode,
  getPNRUIModelByPNRCode,
} from '#/store/api/reservationSelectors';
import { type AppThunk, Failure, isFailure } from '#/store/asyncActions';
import { restoreResidences } from '#/store/insuranceActions';
import { getEditableFields, FREQUENT_FLYER_FIELDS } from '#/store/editableFields';
import { getMember, getStorefront, getStorefrontData } from '#/store/sessionSelectors';

import { openManageBookingCart } from '../shared/manageBookingCart';
import { getMissingTravelInfo } from '../shared/findNextScreen';
import { isIdentityComplete, type PassengerFormOptions } from './completeness';
import { passengerInfoValidation, type SectionKey } from './passengerFields';
import { getAddressKey, getPassengerInitialValues } from './initialValues';
import { ListOfCountryEn } from './usaStates';

/** The traveller whose turn it is, as the booking knew them when the page opened. */
export interface PassengerFormData {
  pnrCode: string;
  form: string;
  traveler: FormTraveler;
  passengerIndex: number;
  /** The place of the leg in the trip. */
  legIndex: number;
  travelersNumber: number;
  /** What is given here can hold for others too. */
  isFirstOfSeveral: boolean;
  isContactTracingUSA: boolean;
  formOptions: PassengerFormOptions;
  /** What the booking has settled, and nobody changes here. */
  lockedFields: readonly string[];
  /** Where the flight lands, by its two letters. */
  country?: string;
}

/** What the airline wants to know, which may have changed since somebody began to type. */
const REQUIREMENTS = [
  'requiredTravelDocument',
  'requiredCountryOfResidence',
  'requiredDestinationAddress',
  'requiredEmergencyContact',
  'dateToTravel',
  'dateOfWayHome',
  'paxType',
] as const;

const BOOKED_FIELDS = ['gender', 'dateOfBirth', ...FREQUENT_FLYER_FIELDS];

/** What the booking tells, unless it is wrong or can be mended. */
const findLockedFields = (
  traveler: FormTraveler,
  values: FormValues,
  mendable: readonly string[],
) => {
  const errors = passengerInfoValidation(values);
  return BOOKED_FIELDS.filter(
    (name) => Reflect.get(traveler, name) && !errors[name] && !mendable.includes(name),
  );
};

/** Some markets ask as one books where travellers live. In the United States that is a state. */
const getBookedResidence = (traveler: FormTraveler) => {
  const { countryOfResidence: country } = traveler;
  if (country !== 'US') {
    return country ? { isLivingInUSA: false, selectedUSAState: '' as const } : undefined;
  }
  const stateCode = isLapInfant(traveler) ? undefined : traveler.stateCode;
  const selectedUSAState = ListOfCountryEn.find(({ value }) => value === stateCode);
  return selectedUSAState && { isLivingInUSA: true, selectedUSAState };
};

/**
 * A single traveller comes here without the choice of travellers, which gets the cart ready and saves it else. Several come
 * back from there with what they have chosen.
 */
const prepareManageBookingCart =
  (turn: PassengerStepTarget): AppThunk<Promise<CartPNR | Failure>> =>
  async (dispatch, getState) => {
    const held = getStepCart(getState(), turn);
    if (held && held.getAllTravelers().size > 1) return held;
    const cart = await dispatch(openManageBookingCart(turn));
    const isOfOne = !isFailure(cart) && cart.getAllTravelers().size === 1;
    return isOfOne ? dispatch(saveStepCart({ ...turn, cart })) : cart;
  };

const REGIONS_REQUIRING_CONTACT = ['Europe', 'USA & Canada', 'Asia'];

interface PassengerStepTarget extends StepTarget {
  passengerIndex?: number;
  resetForms?: readonly SectionKey[];
}

/** Gets everything ready that the page of one passenger shows. */
export const loadPassengerForm =
  (turn: PassengerStepTarget): AppThunk<Promise<PassengerFormData | Failure>> =>
  async (dispatch, getState) => {
    const { flowObject, pnrCode, legCode = '', passengerIndex = 0, resetForms = [] } = turn;
    const isManaged = isManageBooking(flowObject);
    if (isManaged && passengerIndex === 0) {
      const managed = await dispatch(prepareManageBookingCart(turn));
      if (isFailure(managed)) return managed;
    }
    await loadPhoneNumberLibrary();
    const state = getState();
    const cart = getStepCart(state, turn);
    const list = cart?.getTravelersListToTravelerForm() ?? [];
    const traveler = list[passengerIndex];
    if (!cart || !traveler) {
      return new Failure(getIncidentFromAPI(new Error('The cart has no such passenger')));
    }

    const leg = getLegUIModelByPNRCodeAndLegCode(state, pnrCode, legCode);
    const lastLeg = getPNRUIModelByPNRCode(state, pnrCode)?.getAllLegs().at(-1);
    const wayHome = lastLeg?.legCode === legCode ? undefined : lastLeg;
    const member = getMember(state);
    const person = findProfilePassenger(member, traveler);
    const region = state.airport.airportsMapModel.getAirportByCode(
      leg?.arrivalAirportCode ?? '',
    )?.region;
    const country = getCountryOfAirport(state, leg?.arrivalAirportCode);
    const { lacksStay, lacksVisa } = getMissingTravelInfo(cart, passengerIndex);
    const isInfant = isLapInfant(traveler);
    const forms = list.map((each) => getCheckInFormId(PASSENGER_INFO_FORM_ID, pnrCode, each));
    const form = forms[passengerIndex]!;
    const editableFields = getEditableFields(state, pnrCode, traveler);
    const values = getPassengerInitialValues({
      cart,
      traveler,
      departure: leg?.departureDateTime,
      returnDeparture: wayHome?.isInternationalFlight() ? wayHome.departureDateTime : undefined,
      needsPassport: !isManaged && leg?.isInternationalFlight(),
      countries: state.country.countryContent,
      person,
      member,
      editableFields,
      country,
      lacksTravelInfo: lacksStay || lacksVisa,
    });
    dispatch(
      restoreResidences(
        list.map((each, index) => ({ form: forms[index]!, booked: getBookedResidence(each) })),
      ),
    );
    dispatch(openForm(form, values, REQUIREMENTS));
    const content = getFormValues(getState(), form);
    const errors = passengerInfoValidation(content);
    dispatch(setSyncErrors(form, errors));
    return {
      pnrCode,
      form,
      traveler,
      passengerIndex,
      legIndex: (leg?.legNumber ?? 1) - 1,
      travelersNumber: list.length,
      isFirstOfSeveral: !isInfant && passengerIndex === 0 && cart.travelerInfo.size > 1,
      isContactTracingUSA: cart.isContactTracingUSA,
      formOptions: {
        isInfant,
        isManageBooking: isManaged,
        needsResidence: getStorefront(state) === 'us',
        // Where something is wrong with who they are, all of it is asked: nobody could mend it else.
        repeatedSections: isIdentityComplete({ values: content, errors }) ? resetForms : [],
        offersWheelchair:
          !cart.seamlessCheckin || getStorefrontData(state)?.turnonWheelChair === 'true',
        canDeclineContact: !REGIONS_REQUIRING_CONTACT.includes(region ?? ''),
      },
      lockedFields: findLockedFields(traveler, values, editableFields),
      country,
    };
  };

/**
 * From now on the airline has what was typed. What the booking did not tell can still be mended. Whoever has begun anew,
 * as the airline took long, keeps what they have corrected since.
 */
export const markPassengerSaved =
  ({ form, lockedFields }: PassengerFormData, saved: FormValues): AppThunk<void> =>
  (dispatch, getState) => {
    flushPendingEdits();
    const typed = getFormValues(getState(), form);
    const corrected = Object.keys(typed).filter((name) => !isDeepEqual(typed[name], saved[name]));
    dispatch(initialize(form, saved));
    dispatch(
      setFormNotes(form, {
        filledHere: [
          ...BOOKED_FIELDS.filter((name) => !lockedFields.includes(name)),
          ...(saved.requiredDestinationAddress ? [getAddressKey(saved)] : []),
          ...(saved.emergencyContactLastName === '' ? ['emergencyContactLastName'] : []),
        ],
        formerPassportNumber: undefined,
        savesPassport: false,
      }),
    );
    for (const name of corrected) dispatch(change(form, name, typed[name]));
  };

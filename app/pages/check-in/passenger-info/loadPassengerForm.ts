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
import type { BookedLegUIModel } from '#/models/trips/BookedLegUIModel';
import { flushPendingEdits } from '#/platform/pending-edits';
import {
  change,
  getForm,
  getFormValues,
  initialize,
  setFormNotes,
  setSyncErrors,
} from '#/reducers/form';
import { getIncidentFromAPI } from '#/services/incidents';
import { type AppThunk, Failure, isFailure, type RootState } from '#/store/asyncActions';
import { getEditableFields, SHARED_MARKS } from '#/store/cart/editableFields';
import { restoreResidences } from '#/store/cart/insuranceActions';
import { getCountryOfAirport } from '#/store/content/airportSelectors';
import { getMember, getStorefront, getStorefrontData } from '#/store/sessionSelectors';
import { getLegUIModelByPNRCodeAndLegCode } from '#/store/trips/reservationSelectors';

import { openManageBookingCart } from '../shared/manageBookingCart';
import { isIdentityComplete, type PassengerFormOptions } from './completeness';
import { passengerInfoValidation, type SectionKey } from './passengerFields';
import { BOOKED_FIELDS, getAddressKey, getPassengerInitialValues } from './initialValues';
import { toTravelerValues } from './profileFormValues';
import { ListOfCountryEn } from './usaStates';

export interface PassengerFormData {
  pnrCode: string;
  leg: BookedLegUIModel;
  form: string;
  traveler: FormTraveler;
  passengerIndex: number;
  legIndex: number;
  travelersNumber: number;
  isFirstOfSeveral: boolean;
  isContactTracingUSA: boolean;
  formOptions: PassengerFormOptions;
  lockedFields: readonly string[];
  country?: string;
}

/** What the server requires. This may have changed since the user began to fill in the form. */
const REQUIREMENTS = [
  'requiredTravelDocument',
  'requiredCountryOfResidence',
  'requiredDestinationAddress',
  'requiredEmergencyContact',
  'dateToTravel',
  'paxType',
] as const;

const findLockedFields = (
  traveler: FormTraveler,
  values: FormValues,
  editableFields: readonly string[],
) => {
  const errors = passengerInfoValidation(values);
  return BOOKED_FIELDS.filter(
    (name) => Reflect.get(traveler, name) && !errors[name] && !editableFields.includes(name),
  );
};

const getBookedResidence = (traveler: FormTraveler) => {
  const { countryOfResidence: country } = traveler;
  if (country !== 'US') {
    return country ? { isLivingInUSA: false, selectedUSAState: '' as const } : undefined;
  }
  const stateCode = isLapInfant(traveler) ? undefined : traveler.stateCode;
  const selectedUSAState = ListOfCountryEn.find(({ value }) => value === stateCode);
  return selectedUSAState && { isLivingInUSA: true, selectedUSAState };
};

/** Returns what the member's profile has about the traveler. `country` is that of the arrival. */
const getProfileValues = (
  state: RootState,
  traveler: FormTraveler,
  country?: string,
): FormValues | undefined => {
  const member = getMember(state);
  const person = findProfilePassenger(member, traveler);
  return person && toTravelerValues(person, { member, country });
};

/**
 * Usually the screen before has prepared the cart, where the user selects the travelers. A single
 * traveler skips that screen, so their cart is prepared and saved here.
 */
const prepareManageBookingCart =
  (target: PassengerStepTarget): AppThunk<Promise<CartPNR | Failure>> =>
  async (dispatch, getState) => {
    const storedCart = getStepCart(getState(), target);
    if (storedCart && storedCart.getAllTravelers().size > 1) return storedCart;
    const cart = await dispatch(openManageBookingCart(target));
    const hasSingleTraveler = !isFailure(cart) && cart.getAllTravelers().size === 1;
    return hasSingleTraveler ? dispatch(saveStepCart({ ...target, cart })) : cart;
  };

const REGIONS_REQUIRING_CONTACT = ['Europe', 'USA & Canada', 'Asia'];

interface PassengerStepTarget extends StepTarget {
  passengerIndex?: number;
  resetForms?: readonly SectionKey[];
}

export const loadPassengerForm =
  (target: PassengerStepTarget): AppThunk<Promise<PassengerFormData | Failure>> =>
  async (dispatch, getState) => {
    const { flowObject, pnrCode, legCode = '', passengerIndex = 0, resetForms = [] } = target;
    const isManageFlow = isManageBooking(flowObject);
    if (isManageFlow && passengerIndex === 0) {
      const managedCart = await dispatch(prepareManageBookingCart(target));
      if (isFailure(managedCart)) return managedCart;
    }
    await loadPhoneNumberLibrary();
    const state = getState();
    const cart = getStepCart(state, target);
    const list = cart?.getTravelersListToTravelerForm() ?? [];
    const traveler = list[passengerIndex];
    const leg = getLegUIModelByPNRCodeAndLegCode(state, pnrCode, legCode);
    if (!cart || !traveler || !leg) {
      return new Failure(getIncidentFromAPI(new Error('The trip has no such passenger')));
    }

    const region = state.airport.airportsMapModel.getAirportByCode(leg.arrivalAirportCode)?.region;
    const country = getCountryOfAirport(state, leg.arrivalAirportCode);
    const isInfant = isLapInfant(traveler);
    const forms = list.map((each) => getCheckInFormId(PASSENGER_INFO_FORM_ID, pnrCode, each));
    const form = forms[passengerIndex]!;
    const editableFields = getEditableFields(state, pnrCode, traveler);
    const values = getPassengerInitialValues({
      cart,
      traveler,
      departure: leg.departureDateTime,
      needsPassport: !isManageFlow && leg.isInternationalFlight(),
      countries: state.country.countryContent,
      profileValues: getProfileValues(state, traveler, country),
      previousProfileValues: getForm(state, form).notes?.profileValues,
      editableFields,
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
      leg,
      form,
      traveler,
      passengerIndex,
      legIndex: (leg.legNumber ?? 1) - 1,
      travelersNumber: list.length,
      isFirstOfSeveral: !isInfant && passengerIndex === 0 && cart.travelerInfo.size > 1,
      isContactTracingUSA: cart.isContactTracingUSA,
      formOptions: {
        isInfant,
        isManageBooking: isManageFlow,
        needsResidence: getStorefront(state) === 'us',
        // If the personal data is invalid, ask for all sections: otherwise the user could not
        // correct it.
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
 * Makes the saved values the form's initial values, and notes which of them the user can still
 * edit. Values that were changed while the save was running stay in the form as unsaved changes.
 */
export const markPassengerSaved =
  (
    { form, lockedFields, traveler, country }: PassengerFormData,
    saved: FormValues,
  ): AppThunk<void> =>
  (dispatch, getState) => {
    flushPendingEdits();
    const currentValues = getFormValues(getState(), form);
    const changedFields = Object.keys(currentValues).filter(
      (name) => !isDeepEqual(currentValues[name], saved[name]),
    );
    dispatch(initialize(form, saved));
    dispatch(
      setFormNotes(form, {
        filledHere: [
          ...BOOKED_FIELDS.filter((name) => !lockedFields.includes(name)),
          ...(saved.requiredDestinationAddress ? [getAddressKey(saved)] : []),
          ...(saved.emergencyContactLastName === '' ? ['emergencyContactLastName'] : []),
          ...SHARED_MARKS.filter((mark) => saved[mark]),
        ],
        profileValues: getProfileValues(getState(), traveler, country),
        formerPassportNumber: undefined,
        savesPassport: false,
      }),
    );
    for (const name of changedFields) dispatch(change(form, name, currentValues[name]));
  };

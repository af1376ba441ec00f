/** Under these names the forms keep their values in the store, where any screen can read them. */
export const BOOK_A_FLIGHT_FORM_ID = 'bookAFlight';
export const PAYMENT_FORM_ID = 'payment';
export const PASSENGER_INFO_FORM_ID = 'passengerInfo';
export const PASSENGER_INFO = 'PassengerPersonalInfoForm';
export const TIMATIC_INFO_FORM_ID = 'timaticInfo';
export const TIMATIC_VISA_INFO_FORM_ID = 'timaticVisaInfo';
export const PASSENGER_DETAILS_FORM_ID = 'passengerDetails';
export const PASSENGERS_FREQUENT_FLYER_FORM_ID = 'passengerFrequentFlyer';
export const PASSENGERS_PROMO_FORM = 'passengersPromoForm';
/** What travellers to Cuba declare. */
export const INFORMATION_SCREEN_FROM = 'informationScreenForm';

const TRAVELER_FORM = 'bookingEditPsxSlot';
/** Each traveller of a new booking has a form, by the place from 0. */
export const getTravelerFormId = (slot: number): string => `${TRAVELER_FORM}${slot}`;
export const isTravelerForm = (id: string): boolean => id.startsWith(TRAVELER_FORM);

/** The forms that each traveller of a trip fills in to check in. */
const CHECK_IN_FORM_IDS = [
  PASSENGER_INFO_FORM_ID,
  TIMATIC_INFO_FORM_ID,
  TIMATIC_VISA_INFO_FORM_ID,
] as const;
export type TravelerFormKind = (typeof CHECK_IN_FORM_IDS)[number];

/** The trip for which a traveller fills in the form; nothing for every other form. */
export const getPnrCodeFromFormId = (form: string): string | undefined => {
  const [kind, pnrCode] = form.split('/');
  return CHECK_IN_FORM_IDS.some((known) => known === kind) ? pnrCode : undefined;
};

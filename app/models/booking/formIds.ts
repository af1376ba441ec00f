export const BOOK_A_FLIGHT_FORM_ID = 'bookAFlight';
export const PAYMENT_FORM_ID = 'payment';
export const PASSENGER_INFO_FORM_ID = 'passengerInfo';
export const PASSENGER_INFO = 'PassengerPersonalInfoForm';
export const TIMATIC_INFO_FORM_ID = 'timaticInfo';
export const TIMATIC_VISA_INFO_FORM_ID = 'timaticVisaInfo';
export const PASSENGER_DETAILS_FORM_ID = 'passengerDetails';
export const PASSENGERS_FREQUENT_FLYER_FORM_ID = 'passengerFrequentFlyer';
export const PASSENGERS_PROMO_FORM = 'passengersPromoForm';
export const INFORMATION_SCREEN_FROM = 'informationScreenForm';

const TRAVELER_FORM = 'bookingEditPsxSlot';
export const getTravelerFormId = (slot: number): string => `${TRAVELER_FORM}${slot}`;
export const isTravelerForm = (id: string): boolean => id.startsWith(TRAVELER_FORM);

const CHECK_IN_FORM_IDS = [
  PASSENGER_INFO_FORM_ID,
  TIMATIC_INFO_FORM_ID,
  TIMATIC_VISA_INFO_FORM_ID,
] as const;
export type TravelerFormKind = (typeof CHECK_IN_FORM_IDS)[number];

export const getPnrCodeFromFormId = (form: string): string | undefined => {
  const [kind, pnrCode] = form.split('/');
  return CHECK_IN_FORM_IDS.some((formId) => formId === kind) ? pnrCode : undefined;
};

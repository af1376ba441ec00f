/*
 * Models a traveler during booking and converts between the saved data and the passenger form. One
 * method produces the initial form values, and another writes submitted values back into the
 * model. The two are not exact mirrors: saved remarks are split into a wheelchair flag and a meal,
 * and saved phones into numbered form fields. Numbers that were switched off in the form are saved
 * as false, which the way back treats as absent.
 */
import { PhoneCollectionUIModel } from '#/models/trips/PhoneUIModel';
import { SSRRemarksUIModel } from '#/models/trips/SSRRemarksUIModel';
import { FrequentFlyerProgramCodes } from '#/models/forms/frequentFlyerPrograms';
import { composeModel, createModelMixin } from '../base/ComposableImmutable';
import { BaseTraveler } from './BaseTraveler';
import { getInitialToggleValue } from './modelUtils';
import {
  PASSENGER_FORM_OPTIONS,
  SPECIAL_MEAL_CODES,
  SPECIAL_SERVICE_CODES,
} from './passengerFormOptions';
import { getToggleValue, type ToggleValue } from './passengerFormValues';
import { SegmentChoiceCollectionUIModel } from './segmentChoiceCollections';
import type { SegmentChoiceRecord } from './segmentChoices';
import {
  loadPhoneNumberLibrary,
  toPhoneFormValue,
  transformPhoneData,
  type PhoneFormValue,
} from './transformPhoneData';
import { TravelerAncillaryCollection } from './travelerAncillaryCollections';
import type { BaseTravelerRecord } from './travelerFields';
import { PassengerTacingContactUIModel, type TracingContactRecord } from './travelerRecords';

/** Values of the passenger form. Missing values clear the saved ones. */
export interface ShoppingCartPassengerValues {
  firstName?: string;
  middleName?: string;
  lastName?: string;
  paxType?: string;
  passengerType?: string;
  gender?: ToggleValue | string;
  dateOfBirth?: string;
  frequentFlyerProgram?: string;
  frequentFlyerNumber?: string;
  corporateFrequentFlyerNumber?: string;
  redress?: string;
  /**
   * Decides whether redress is saved at all: unless this is true, the number is stored as false
   * even if redress has text. ktnRequired does the same for ktn.
   */
  redressRequired?: boolean;
  ktn?: string;
  ktnRequired?: boolean;
  email?: string;
  newsletterRegistration?: boolean;
  phoneNumbers?: Readonly<Record<string, PhoneFormValue>>;
  /**
   * One type for all phone numbers of the form. The initial form value is the type of the first
   * saved phone.
   */
  phoneType?: string;
  /**
   * Together with the order of the phone numbers, this decides which phone is marked when it is
   * saved.
   */
  isPrimaryTraveler?: boolean;
  specialServicesRequired?: boolean;
  mealPreference?: string;
  stateCode?: string;
  countryCode?: string;
  selectee?: unknown;
  specialServiceAvailable?: boolean;
  restrictionsHabanaId?: unknown;
  passengerTracingContact?: TracingContactRecord;
}

abstract class TravelerMixin extends createModelMixin(BaseTraveler, {}) {
  override setAncillaries(record: BaseTravelerRecord['ancillaries'] = {}): this {
    const items = 'items' in record ? record.items : [];
    return this.set('ancillaries', TravelerAncillaryCollection.create({ items }));
  }

  /**
   * Without a list the traveler gets an empty collection, which the cart uses to clear seats when
   * a leg is removed.
   */
  override setSegmentChoices(list?: readonly SegmentChoiceRecord[]): this {
    return this.set('segmentChoices', SegmentChoiceCollectionUIModel.create(list));
  }

  getTravelerFormInitialValues(base: object = {}) {
    // The load is started but not awaited, so the method stays synchronous and the form values do
    // not wait for the library.
    void loadPhoneNumberLibrary();
    const { ktn, redressNumber, ssrRemarks, phones } = this;
    const { frequentFlyerProgram, frequentFlyerNumber, corporateFrequentFlyerNumber } = this;
    // The remarks mix meal codes with others such as the wheelchair code, so this takes the first
    // one that is a key of the meal table.
    const mealPreference = ssrRemarks?.ssrCodes?.find((code) => code in SPECIAL_MEAL_CODES);
    // Numbers the fields from 0, so two saved phones become phoneNumber0 and phoneNumber1.
    const phoneNumbers = (phones?.items ?? []).map((phone, index) => [
      `phoneNumber${index}`,
      toPhoneFormValue(phone),
    ]);
    // Later entries win over base. Names, gender, birth date and email replace the base value even
    // when they are undefined, while the conditional entries add nothing when empty and so let the
    // base value through.
    return {
      ...base,
      firstName: this.firstName,
      middleName: this.middleName,
      lastName: this.lastName,
      gender: getInitialToggleValue(PASSENGER_FORM_OPTIONS.GENDER, this.gender ?? ''),
      dateOfBirth: this.dateOfBirth,
      email: this.email,
      ...(ktn && { ktn, ktnRequired: true }),
      ...(redressNumber && { redress: redressNumber, redressRequired: true }),
      ...(frequentFlyerProgram && { frequentFlyerProgram }),
      ...(frequentFlyerNumber && { frequentFlyerNumber }),
      ...(corporateFrequentFlyerNumber && { corporateFrequentFlyerNumber }),
      ...(phoneNumbers.length > 0 && {
        phoneNumbers: Object.fromEntries(phoneNumbers),
        phoneType: phones?.items[0]?.type,
      }),
      ...(ssrRemarks?.isWheelchairRequested && { specialServicesRequired: true }),
      ...(mealPreference && { mealPreference }),
    };
  }

  updateTravelerModel(values: ShoppingCartPassengerValues): this {
    const { frequentFlyerProgram: program, mealPreference, passengerTracingContact } = values;
    // Blank phones are dropped before the index is assigned. If the first field is empty and the
    // second is filled, the second gets index 0 and is the one marked for a primary traveler.
    const phones = Object.values(values.phoneNumbers ?? {})
      .filter(({ phoneNumber }) => phoneNumber)
      .map((phone, index) =>
        transformPhoneData(
          phone,
          values.phoneType,
          Boolean(values.isPrimaryTraveler) && index === 0,
        ),
      );
    // Writes every field listed here, so callers must pass the complete form and not just the
    // changes. The corporate number survives only with the NORVANE program. The remarks are
    // rebuilt from the wheelchair flag and the meal, which drops other codes saved before.
    // Ancillaries and seats are not touched.
    return this.change({
      firstName: values.firstName,
      middleName: values.middleName,
      lastName: values.lastName,
      paxType: values.paxType,
      passengerType: values.passengerType,
      gender: getToggleValue(values.gender),
      dateOfBirth: values.dateOfBirth,
      frequentFlyerProgram: program,
      frequentFlyerNumber: values.frequentFlyerNumber,
      corporateFrequentFlyerNumber:
        program === FrequentFlyerProgramCodes.NORVANE
          ? values.corporateFrequentFlyerNumber
          : undefined,
      redressNumber: values.redressRequired ? values.redress : false,
      ktn: values.ktnRequired ? values.ktn : false,
      email: values.email,
      newsletterRegistration: values.newsletterRegistration,
      phones: new PhoneCollectionUIModel(phones),
      ssrRemarks: new SSRRemarksUIModel({
        ssrCodes: [
          ...(values.specialServicesRequired ? [SPECIAL_SERVICE_CODES.WHEELCHAIR] : []),
          ...(mealPreference ? [mealPreference] : []),
        ],
      }),
      stateCode: values.stateCode,
      countryCode: values.countryCode,
      selectee: values.selectee,
      specialServiceAvailable: values.specialServiceAvailable,
      restrictionsHabanaId: values.restrictionsHabanaId,
      passengerTracingContact:
        passengerTracingContact && new PassengerTacingContactUIModel(passengerTracingContact),
    });
  }
}

export const Traveler = composeModel(BaseTraveler, TravelerMixin);
export type Traveler = InstanceType<typeof Traveler>;

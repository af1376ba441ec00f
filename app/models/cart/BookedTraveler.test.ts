import { BookedTraveler, type BookedTravelerRecord } from './BookedTraveler';
import { updatePartialTravelerModel } from './updatePartialTravelerModel';
import type { PassengerFormValues } from './passengerFormValues';

const traveler = BookedTraveler.create({
  id: '1',
  firstName: 'Ana',
  lastName: 'Ávila',
  frequentFlyerNumber: '123',
  ktn: 'K1',
  hasInfant: true,
  infantFirstName: 'Leo',
  timaticInfo: { status: 'CONDITIONAL', eTA: true, visaRequired: true, residencyCountry: 'MX' },
  ssrRemarks: { ssrCodes: ['WCHR', 'VGML'] },
});

describe('BookedTraveler', () => {
  it.each<[string, PassengerFormValues, object]>([
    ['empties the member number', { frequentFlyerNumber: '' }, { frequentFlyerNumber: '' }],
    ['empties a number of the authorities', { ktn: '' }, { ktn: '' }],
    ['takes back a travel authorisation', { eTA: false }, { timaticInfo: { eTA: false } }],
    [
      'keeps the status of the document check',
      { stayType: 'DUTY' },
      {
        timaticInfo: { status: 'CONDITIONAL', stayType: 'DUTY', documentType: 1 },
      },
    ],
    [
      'tells the document check, too, that somebody lives elsewhere',
      { passportResidence: 'US' },
      { countryOfResidence: 'US', timaticInfo: { residencyCountry: 'US', eTA: true } },
    ],
    [
      'drops services that are not wanted any more',
      { mealPreference: '' },
      {
        ssrRemarks: { ssrCodes: [] },
      },
    ],
    [
      'keeps a visa though no passport tells the nationality',
      {
        type: '1',
        number: 'K1234567',
        issueCity: 'MX',
        expirationDate: '2032-06-05',
        applicableCountryCode: 'CA',
      },
      { visaInfo: { number: 'K1234567', applicableCountryCode: 'CA' } },
    ],
    [
      'writes a street as the authorities take it',
      {
        destinationAddress: '350 5th Ave., Apt #4-B',
        destinationCity: 'Reno',
        destinationState: 'NV',
      },
      { destinationAddress: { addressOne: '350 5th Ave Apt 4 B' } },
    ],
    ['reads a switch', { gender: { index: 1, toggle: 'F' } }, { gender: 'F' }],
    [
      'prefers the transit record',
      {
        destinationAddress: 'Main 1',
        destinationCity: 'Reno',
        destinationState: 'NV',
        isUSATransit: true,
        finalDestination: 'CUN',
      },
      { destinationAddress: { city: 'Reno', state: 'NV', finalDestination: 'CUN' } },
    ],
    [
      'keeps the contact when one part is missing',
      { emergencyContactFirstName: 'Eva' },
      {
        emergencyContact: {},
      },
    ],
  ])('%s', (_, values, expected) => {
    expect(traveler.updateTravelerModel(values)).toMatchObject(expected);
  });

  it('keeps what a form hands back unchanged', () => {
    const held = traveler.updateTravelerModel({
      destinationCity: 'Reno',
      destinationState: 'NV',
      isUSATransit: true,
      finalDestination: 'CUN',
      passengerTracingContact: { countryDialingCode: '52', number: '5512345678' },
    });
    const { isUSATransit, passengerTracingContact } = held.getTravelerFormInitialValues();
    expect(isUSATransit).toBe(true);
    expect(held.updateTravelerModel({ passengerTracingContact })).toMatchObject({
      passengerTracingContact: { items: [{ number: '5512345678' }] },
    });
  });

  it('takes from the first passenger what is for all, and nothing that only that one can say', () => {
    const first: PassengerFormValues = {
      destinationForAllPax: true,
      destinationAddress: 'Main 1',
      destinationCity: 'Reno',
      destinationState: 'NV',
      emergencyContactForAllPax: false,
      emergencyContactOptOut: true,
      passengerTracingContact: { countryDialingCode: '52', number: '5512345678' },
    };
    const answered = traveler.updateTravelerModel(first);
    expect(updatePartialTravelerModel(traveler, traveler, answered)).toMatchObject({
      destinationAddress: { city: 'Reno' },
      declinedEmergencyContact: true,
      passengerTracingContact: traveler.passengerTracingContact,
    });
    // Who has named somebody keeps that contact.
    const told = traveler.change({ emergencyContact: { lastName: 'Luna' } });
    expect(updatePartialTravelerModel(told, traveler, answered)).toMatchObject({
      emergencyContact: { lastName: 'Luna' },
      declinedEmergencyContact: undefined,
    });
  });

  it('gives back what the first passenger takes back, and keeps what is their own', () => {
    const contact = {
      emergencyContactCountry: 'MX',
      emergencyContactFirstName: 'Eva',
      emergencyContactLastName: 'Luna',
      emergencyContactPhoneNumber: { isoCode: 'MX', phoneNumber: '5512345678' },
      emergencyContactRelationship: 'SISTER',
    };
    const forAll = {
      ...{ destinationForAllPax: true, emergencyContactForAllPax: true },
      ...{ destinationAddress: 'Main 1', destinationCity: 'Reno', destinationState: 'NV' },
    };
    const forOne = { destinationForAllPax: false, emergencyContactForAllPax: false };
    let first = traveler;
    const take = (one: BookedTraveler, values: PassengerFormValues) => {
      const former = first;
      first = former.updateTravelerModel({ ...contact, emergencyContactOptOut: false, ...values });
      return updatePartialTravelerModel(one, former, first);
    };

    const shared = take(traveler, forAll);
    expect(shared.emergencyContact.lastName).toBe('Luna');
    const none = { emergencyContact: {}, declinedEmergencyContact: false };
    expect(take(shared, forOne)).toMatchObject({ ...none, destinationAddress: {} });
    const again = take(traveler, forAll);
    const declined = take(again, { ...forOne, emergencyContactOptOut: true });
    expect(declined).toMatchObject({ emergencyContact: {}, declinedEmergencyContact: true });
    expect(take(declined, forOne)).toMatchObject(none);

    const own = traveler.updateTravelerModel({ emergencyContactOptOut: true });
    expect(take(own, forOne).declinedEmergencyContact).toBe(true);
  });

  it('writes the infant’s form beside the adult’s own data', () => {
    const changed = traveler.updateTravelerWithInfant({ gender: { toggle: 'M' }, eTA: true });
    expect(changed).toMatchObject({
      gender: undefined,
      infantGender: 'M',
      infantTimaticInfo: { eTA: true },
      timaticInfo: traveler.timaticInfo,
    });
  });

  it.each<[BookedTravelerRecord, object]>([
    [{ timaticInfo: { status: 'OK TO BOARD' } }, { shouldFillTimaticInfo: false }],
    [{ timaticInfo: { status: 'TIM-OK TO BOARD' } }, { shouldFillTimaticInfo: true }],
    [
      { missingCheckinRequiredFields: ['VISA', 'GENDER'] },
      { shouldFillTimaticVisaInfo: true, requiredGender: true, requiredDateOfBirth: false },
    ],
  ])('derives from %j what the forms must ask', (record, flags) => {
    expect(BookedTraveler.create(record)).toMatchObject(flags);
  });
});

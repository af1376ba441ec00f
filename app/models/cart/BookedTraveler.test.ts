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

  it('takes from the first passenger what is for all, and gives it back', () => {
    const contact = {
      emergencyContactCountry: 'MX',
      emergencyContactFirstName: 'Eva',
      emergencyContactLastName: 'Luna',
      emergencyContactPhoneNumber: { isoCode: 'MX', phoneNumber: '5512345678' },
      emergencyContactRelationship: 'SISTER',
    };
    const address = {
      destinationAddress: 'Main 1',
      destinationCity: 'Reno',
      destinationState: 'NV',
    };
    const reach = { email: 'ana@example.com', phone: contact.emergencyContactPhoneNumber };
    const tracing = { passengerTracingContact: { number: '5512345678' } };
    const forAll = { destinationForAllPax: true, emergencyContactForAllPax: true };
    const forOne = { destinationForAllPax: false, emergencyContactForAllPax: false };
    let first = traveler;
    const take = (one: BookedTraveler, told: PassengerFormValues) => {
      const values = { ...contact, ...address, ...reach, ...tracing, ...told };
      const previous = first;
      first = previous.updateTravelerModel(values);
      return updatePartialTravelerModel(one, { values, previous, first });
    };
    const nothing = { emergencyContact: {}, destinationAddress: {} };

    expect(take(traveler, forOne)).toMatchObject(nothing);
    const shared = take(traveler, forAll);
    const given = {
      emergencyContact: { lastName: 'Luna' },
      destinationAddress: { city: 'Reno' },
      passengerTracingContact: { items: [{ number: '5512345678' }] },
    };
    expect(shared).toMatchObject({ ...given, email: traveler.email, phones: traveler.phones });
    const own = shared.change({ emergencyContact: { lastName: 'Sol' } });
    expect(take(own, forOne)).toMatchObject({ emergencyContact: { lastName: 'Sol' } });
    take(traveler, forAll);
    expect(take(shared, { ...forOne, emergencyContactOptOut: true })).toMatchObject({
      ...nothing,
      declinedEmergencyContact: true,
    });
    // Who wants to name nobody keeps the one named before.
    expect(first.emergencyContact.lastName).toBe('Luna');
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

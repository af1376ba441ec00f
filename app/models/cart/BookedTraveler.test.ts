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
    ['clears the frequent flyer number', { frequentFlyerNumber: '' }, { frequentFlyerNumber: '' }],
    ['clears the known traveler number', { ktn: '' }, { ktn: '' }],
    [
      'saves that a travel authorization was unchecked',
      { eTA: false },
      { timaticInfo: { eTA: false } },
    ],
    [
      'keeps the status of the document check',
      { stayType: 'DUTY' },
      {
        timaticInfo: { status: 'CONDITIONAL', stayType: 'DUTY', documentType: 1 },
      },
    ],
    [
      'updates the country of residence in the document check, too',
      { passportResidence: 'US' },
      { countryOfResidence: 'US', timaticInfo: { residencyCountry: 'US', eTA: true } },
    ],
    [
      'removes special services that the traveler has deselected',
      { mealPreference: '' },
      {
        ssrRemarks: { ssrCodes: [] },
      },
    ],
    [
      'saves a visa although no passport has a nationality',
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
      'removes punctuation that authorities do not accept from a street address',
      {
        destinationAddress: '350 5th Ave., Apt #4-B',
        destinationCity: 'Reno',
        destinationState: 'NV',
      },
      { destinationAddress: { addressOne: '350 5th Ave Apt 4 B' } },
    ],
    ['saves the gender of a toggle', { gender: { index: 1, toggle: 'F' } }, { gender: 'F' }],
    [
      'saves only the transit when an address was entered, too',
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
      'does not save an incomplete emergency contact',
      { emergencyContactFirstName: 'Eva' },
      {
        emergencyContact: {},
      },
    ],
  ])('%s', (_, values, expected) => {
    expect(traveler.updateTravelerModel(values)).toMatchObject(expected);
  });

  it('keeps the transit and the tracing contact when the form returns them unchanged', () => {
    const updated = traveler.updateTravelerModel({
      destinationCity: 'Reno',
      destinationState: 'NV',
      isUSATransit: true,
      finalDestination: 'CUN',
      passengerTracingContact: { countryDialingCode: '52', number: '5512345678' },
    });
    const { isUSATransit, passengerTracingContact } = updated.getTravelerFormInitialValues();
    expect(isUSATransit).toBe(true);
    expect(updated.updateTravelerModel({ passengerTracingContact })).toMatchObject({
      passengerTracingContact: { items: [{ number: '5512345678' }] },
    });
  });

  it('copies the data that the first traveler enters for all, and removes the copies when this is undone', () => {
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
    const contactDetails = { email: 'ana@example.com', phone: contact.emergencyContactPhoneNumber };
    const tracing = { passengerTracingContact: { number: '5512345678' } };
    const forAll = { destinationForAllPax: true, emergencyContactForAllPax: true };
    const forOne = { destinationForAllPax: false, emergencyContactForAllPax: false };
    let first = traveler;
    const saveFirstForm = (companion: BookedTraveler, changes: PassengerFormValues) => {
      const values = { ...contact, ...address, ...contactDetails, ...tracing, ...changes };
      const previous = first;
      first = previous.updateTravelerModel(values);
      return updatePartialTravelerModel(companion, { values, previous, first });
    };
    const empty = { emergencyContact: {}, destinationAddress: {} };

    expect(saveFirstForm(traveler, forOne)).toMatchObject(empty);
    const shared = saveFirstForm(traveler, forAll);
    const sharedData = {
      emergencyContact: { lastName: 'Luna' },
      destinationAddress: { city: 'Reno' },
      passengerTracingContact: { items: [{ number: '5512345678' }] },
    };
    expect(shared).toMatchObject({ ...sharedData, email: traveler.email, phones: traveler.phones });
    // A traveler who joins the check-in later has no data yet.
    expect(saveFirstForm(traveler, forAll)).toMatchObject(sharedData);
    const withOwnContact = shared.change({ emergencyContact: { lastName: 'Sol' } });
    expect(saveFirstForm(withOwnContact, forOne)).toMatchObject({
      emergencyContact: { lastName: 'Sol' },
    });
    saveFirstForm(traveler, forAll);
    expect(saveFirstForm(shared, { ...forOne, emergencyContactOptOut: true })).toMatchObject({
      ...empty,
      declinedEmergencyContact: true,
    });
    // Opting out of the emergency contact does not delete the first traveler's saved one.
    expect(first.emergencyContact.lastName).toBe('Luna');
  });

  const forAll = { destinationForAllPax: true, emergencyContactForAllPax: true };
  const shared = { destinationAddress: { city: 'Reno' }, emergencyContact: { lastName: 'Luna' } };
  const empty = {
    destinationAddress: { country: 'US' },
    emergencyContact: { phone: { number: '' } },
  };

  it.each<[string, object, PassengerFormValues]>([
    ['has entered nothing for all', empty, forAll],
    ['saves the form again', { ...shared, ...forAll }, forAll],
    ['declines to give a contact', {}, { emergencyContactOptOut: true }],
  ])('keeps what a traveler has entered if the first one %s', (_case, fields, changes) => {
    const own = { destinationAddress: { city: 'Miami' }, emergencyContact: { lastName: 'Sol' } };
    const values = { destinationForAllPax: false, emergencyContactForAllPax: false, ...changes };
    const previous = traveler.change(fields);
    const saved = { values, previous, first: previous.updateTravelerModel(values) };
    const updated = updatePartialTravelerModel(traveler.change(own), saved);
    expect(updated).toMatchObject({ ...own, declinedEmergencyContact: undefined });
  });

  it('saves the infant’s form without changing the adult’s data', () => {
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
  ])('derives the required form fields from %j', (record, flags) => {
    expect(BookedTraveler.create(record)).toMatchObject(flags);
  });
});

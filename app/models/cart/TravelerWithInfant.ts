/*
 * Adds the data of an infant who travels with a passenger to a traveler model. Form updates first
 * write the personal data and the passport, then pass the result through three steps that fill in
 * the travel status, visa and residency records. Those steps depend on the order, because each one
 * continues from the traveler that the previous one returned.
 */
import {
  TravelerDocumentUIModel,
  type TravelerDocumentRecord,
} from '#/models/trips/TravelerDocumentUIModel';
import { createModelMixin } from '../base/ComposableImmutable';
import { BaseTraveler } from './BaseTraveler';
import { getToggleValue, type PassengerFormValues } from './passengerFormValues';
import { readPassport } from './readPassengerForm';
import {
  updateTimaticDataTravelerModel,
  updateTimaticResidencyDocumentTravelerModel,
  updateTimaticVisaDataTravelerModel,
  type InfantTimaticRecords,
} from './timaticUpdates';

interface InfantFields extends InfantTimaticRecords {
  hasInfant: boolean;
  infantFirstName: string | null;
  infantLastName: string | null;
  infantTravelDocument: TravelerDocumentUIModel | null;
  infantDateOfBirth: string | null;
  infantGender: string | null;
  infantTicketNumber: string | null;
  isInfantTicketed?: boolean;
  infantCountryOfResidence: string | null;
}

/**
 * The plain input of init: all fields are optional, and the travel document is still a record
 * instead of a model.
 */
export interface InfantOfTravelerRecord extends Partial<
  Omit<InfantFields, 'infantTravelDocument'>
> {
  infantTravelDocument?: TravelerDocumentRecord | null;
}

export abstract class TravelerWithInfant extends createModelMixin<BaseTraveler, InfantFields>(
  BaseTraveler,
  {
    hasInfant: false,
    infantFirstName: null,
    infantLastName: null,
    infantTravelDocument: null,
    infantDateOfBirth: null,
    infantGender: null,
    infantTicketNumber: null,
    isInfantTicketed: undefined,
    infantTimaticInfo: null,
    infantVisaInfo: null,
    infantPermanentResidentCardInfo: null,
    infantCountryOfResidence: null,
  },
) {
  getInfantName(): string {
    if (!this.hasInfant) return '';
    // Missing names are filtered out before joining, so a lone last name gets no leading space.
    return [this.infantFirstName, this.infantLastName].filter(Boolean).join(' ');
  }

  updateTravelerWithInfant(values: PassengerFormValues): this {
    const { gender, dateOfBirth, passportResidence } = values;
    const document = readPassport(values);
    // Values missing from the form leave the saved ones alone. For the birth date just undefined
    // counts as missing, so an empty text is written, whereas an empty residence is ignored.
    const updated = this.change({
      ...(gender !== undefined && { infantGender: getToggleValue(gender) ?? null }),
      ...(dateOfBirth !== undefined && { infantDateOfBirth: dateOfBirth }),
      ...(document && { infantTravelDocument: document }),
      ...(passportResidence && { infantCountryOfResidence: passportResidence }),
    });
    // Read after the change above, so that a passport entered in the same form already counts.
    // Without a new one, the nationality of the saved document is used.
    const birthPlace = updated.infantTravelDocument?.nationality;
    const withBirthPlace = { ...values, birthPlace };
    const withStatus = updateTimaticDataTravelerModel('infantTimaticInfo', values, updated);
    const withVisa = updateTimaticVisaDataTravelerModel(
      'infantVisaInfo',
      withBirthPlace,
      withStatus,
    );
    // Starts from withVisa; an earlier traveler here would lose the status and visa updates.
    return updateTimaticResidencyDocumentTravelerModel(
      'infantPermanentResidentCardInfo',
      withBirthPlace,
      withVisa,
    );
  }

  static init<Traveler extends TravelerWithInfant>(
    traveler: Traveler,
    { infantTravelDocument, infantTicketNumber }: InfantOfTravelerRecord,
  ): Traveler {
    // The ticket flag is derived from the ticket number, so a missing or empty number means not
    // ticketed.
    return traveler.change({
      isInfantTicketed: Boolean(infantTicketNumber),
      infantTravelDocument: infantTravelDocument
        ? new TravelerDocumentUIModel(infantTravelDocument)
        : null,
    });
  }
}

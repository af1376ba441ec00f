import { createRecordClass } from '#/models/base/ComposableImmutable';
import { type BookedPerson, bookedPersonDefaults } from '#/models/booking/bookedPerson';
import {
  type BookingPhone,
  type ContactDetails,
  getPhonesCollection,
} from '#/models/booking/phones';
import type { SegmentChoiceUIModel } from '#/models/booking/SegmentChoiceUIModel';
import type { TravelerAncillaryUIModel } from '#/models/booking/TravelerAncillaryUIModel';
import { getPaxType } from '#/models/cart/modelUtils';

interface Fields extends BookedPerson {
  paxType: string;
  requiresWheelchair: boolean;
  phones: { readonly collection: readonly BookingPhone[] };
  ancillaries: { collection: TravelerAncillaryUIModel[] };
  segmentChoices: { collection: SegmentChoiceUIModel[] };
  newsletterRegistration: boolean;
}

export type BookingPassenger = { [Name in keyof Fields]?: Fields[Name] | null } & {
  phone?: BookingPhone | null;
  contactDetails?: ContactDetails | null;
  newsletter?: boolean;
};

export default class BookingTravelerSimplifiedModel extends createRecordClass<Fields>({
  ...bookedPersonDefaults,
  paxType: 'ADULT',
  requiresWheelchair: false,
  phones: { collection: [] },
  ancillaries: { collection: [] },
  segmentChoices: { collection: [] },
  newsletterRegistration: false,
}) {
  constructor(passenger: BookingPassenger = {}) {
    super({
      ...passenger,
      paxType: passenger.paxType || getPaxType(passenger.dateOfBirth),
      requiresWheelchair: passenger.requiresWheelchair ?? undefined,
      // A copy of another model already has `phones`.
      phones:
        (!passenger.phone && passenger.phones) ||
        getPhonesCollection(passenger.phone, passenger.contactDetails),
      ancillaries: passenger.ancillaries ?? undefined,
      segmentChoices: passenger.segmentChoices ?? undefined,
      newsletterRegistration: passenger.newsletter ?? passenger.newsletterRegistration ?? undefined,
    });
  }
}

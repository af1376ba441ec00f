import { pickPlainDetails, type PlainDetail } from '#/models/person/plainDetails';
import type { PhoneCollectionUIModel, PhoneRecord } from '#/models/trips/PhoneUIModel';
import type { SSRRemarksRecord, SSRRemarksUIModel } from '#/models/trips/SSRRemarksUIModel';
import type {
  TravelerDocumentRecord,
  TravelerDocumentUIModel,
} from '#/models/trips/TravelerDocumentUIModel';
import type {
  DestinationAddressRecord,
  EmergencyContactRecord,
} from '#/models/trips/transformers/ContactTransformers';
import type { JsonObject } from '../base/BaseModel';
import type {
  BenefitRedeemedCollectionUIModel,
  BenefitRedeemedRecord,
  BenefitUIModel,
  FreeBaggageAllowance,
  FreeBaggageAllowanceUIModel,
  LegBaggageAllowance,
  TierBenefitRecord,
} from './benefits';
import type { SegmentChoiceRecord } from './segmentChoices';
import {
  BookedSegmentChoiceCollectionUIModel,
  type EditableSegmentChoices,
  type TicketedSegmentChoiceCollectionUIModel,
} from './segmentChoiceCollections';
import type { TimaticRecords } from './timaticUpdates';
import {
  BookedTravelerAncillaryCollection,
  type AncillaryCollectionRecord,
  type BaseTravelerAncillaryCollection,
} from './travelerAncillaryCollections';
import type {
  AccountProfileRecord,
  ManageAccountProfileUIModel,
  PassengerTacingContactUIModel,
  PassengerTracingContactCollectionUIModel,
  TracingContactRecord,
} from './travelerRecords';

export interface BookingClass {
  bookingClass?: string;
  segmentCode?: string;
}

export type BookingClasses = { _collection?: BookingClass[] } | BookingClass[];

export interface AllowancePerLeg {
  legCode?: string;
  freeBaggageAllowance?: LegBaggageAllowance;
}

type ClearableField = 'ktn' | 'redressNumber';

interface SharedFields
  extends
    Partial<Record<Exclude<PlainDetail, ClearableField>, string>>,
    Partial<Record<ClearableField, string | false>> {
  _ravlinJSON?: JsonObject;
  id?: string;
  firstName?: string;
  middleName?: string;
  lastName?: string;
  paxType?: string;
  passengerType?: string;
  classificationPaxType?: string;
  countryCode?: string;
  stateCode?: string;
  newsletterRegistration?: boolean;
  declinedEmergencyContact?: boolean;
  countryOfResidence?: string;
  freeBaggageAllowancePerLegsArray?: AllowancePerLeg[];
  selectee?: unknown;
  specialServiceAvailable?: boolean;
  restrictionsHabanaId?: unknown;
  ticketNumber?: string;
  /** The member's user token. It is sent with a request, and must never be stored. */
  token?: string;
}

export interface DestinationAddress extends DestinationAddressRecord {
  zipCode?: string;
}

export interface BaseTravelerRecord extends SharedFields, Partial<TimaticRecords> {
  phones?: PhoneRecord[] | { items?: PhoneRecord[] } | null;
  emergencyContact?: EmergencyContactRecord;
  destinationAddress?: DestinationAddress;
  passengerTracingContact?: TracingContactRecord | { items?: TracingContactRecord[] } | null;
  travelDocument?: TravelerDocumentRecord;
  benefit?: ItemList<TierBenefitRecord> | null;
  benefitRedeemedCollection?: ItemList<BenefitRedeemedRecord> | null;
  freeBaggageAllowance?: FreeBaggageAllowance;
  ssrRemarks?: SSRRemarksRecord;
  ancillaries?: AncillaryCollectionRecord | readonly never[];
  segmentChoices?: readonly SegmentChoiceRecord[] | { items?: object };
  manageUserProfileAccount?: AccountProfileRecord | null;
}

type ItemList<Item> = readonly Item[] | { items?: readonly Item[] };

export const toList = <Item>(value?: ItemList<Item> | null): readonly Item[] => {
  if (!value) return [];
  return 'items' in value ? (value.items ?? []) : (value as readonly Item[]);
};

interface BaseTravelerFields extends SharedFields, TimaticRecords {
  phones: PhoneCollectionUIModel | null;
  emergencyContact: EmergencyContactRecord;
  destinationAddress: DestinationAddress;
  passengerTracingContact?:
    PassengerTracingContactCollectionUIModel | PassengerTacingContactUIModel | null;
  travelDocument: TravelerDocumentUIModel | Record<string, never>;
  benefit: BenefitUIModel | null;
  benefitRedeemedCollection: BenefitRedeemedCollectionUIModel | null;
  freeBaggageAllowance?: FreeBaggageAllowanceUIModel;
  ssrRemarks?: SSRRemarksUIModel;
  ancillaries: BaseTravelerAncillaryCollection;
  segmentChoices: EditableSegmentChoices | TicketedSegmentChoiceCollectionUIModel;
  isTravelerTicketed: boolean;
  manageUserProfileAccount?: ManageAccountProfileUIModel | null;
  bookingClasses?: BookingClasses;
}

export const TRAVELER_DEFAULTS: BaseTravelerFields = {
  ...pickPlainDetails<undefined>({}),
  _ravlinJSON: undefined,
  id: undefined,
  firstName: undefined,
  middleName: undefined,
  lastName: undefined,
  paxType: undefined,
  passengerType: undefined,
  classificationPaxType: undefined,
  phones: null,
  countryCode: undefined,
  stateCode: undefined,
  newsletterRegistration: undefined,
  emergencyContact: {},
  declinedEmergencyContact: undefined,
  destinationAddress: {},
  passengerTracingContact: null,
  travelDocument: {},
  countryOfResidence: undefined,
  timaticInfo: null,
  visaInfo: null,
  permanentResidentCardInfo: null,
  benefit: null,
  benefitRedeemedCollection: null,
  freeBaggageAllowance: undefined,
  freeBaggageAllowancePerLegsArray: undefined,
  ssrRemarks: undefined,
  selectee: undefined,
  specialServiceAvailable: undefined,
  restrictionsHabanaId: undefined,
  ancillaries: BookedTravelerAncillaryCollection.create({}),
  segmentChoices: BookedSegmentChoiceCollectionUIModel.create(),
  isTravelerTicketed: false,
  ticketNumber: undefined,
  bookingClasses: undefined,
  token: undefined,
  manageUserProfileAccount: undefined,
};

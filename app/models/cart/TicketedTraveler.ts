/*
 * Builds two traveler models for booked trips from the same parts: the base traveler, the check-in
 * fields with ticketed collections, and the infant fields. The setters override those of the base
 * so that ancillaries and seats end up in the ticketed collection classes.
 */
import { composeModel, createModelMixin } from '../base/ComposableImmutable';
import { BaseTraveler } from './BaseTraveler';
import { TicketedSegmentChoiceCollectionUIModel } from './segmentChoiceCollections';
import type { SegmentChoiceRecord } from './segmentChoices';
import { TicketedTravelerAncillaryCollection } from './travelerAncillaryCollections';
import type { BaseTravelerRecord } from './travelerFields';
import { TravelerWithInfant } from './TravelerWithInfant';

/**
 * The check-in status can be text or a boolean, so compare its value instead of testing it for
 * truth.
 */
interface CheckInFields {
  checkinStatus?: string | boolean;
  onStandByList?: boolean;
  onUpgradeList?: boolean;
}

export abstract class TicketedTravelerMixin extends createModelMixin<BaseTraveler, CheckInFields>(
  BaseTraveler,
  {
    checkinStatus: undefined,
    onStandByList: undefined,
    onUpgradeList: undefined,
  },
) {
  override setAncillaries(record: BaseTravelerRecord['ancillaries'] = {}): this {
    // Without a record, or with one that has no items, the collection is created empty.
    const items = 'items' in record ? record.items : [];
    return this.set('ancillaries', TicketedTravelerAncillaryCollection.create({ items }));
  }

  override setSegmentChoices(list?: readonly SegmentChoiceRecord[]): this {
    return this.set('segmentChoices', TicketedSegmentChoiceCollectionUIModel.create(list));
  }
}

export const TicketedTraveler = composeModel(
  BaseTraveler,
  TicketedTravelerMixin,
  TravelerWithInfant,
);
export type TicketedTraveler = InstanceType<typeof TicketedTraveler>;

export const ManagedTraveler = composeModel(
  BaseTraveler,
  TicketedTravelerMixin,
  TravelerWithInfant,
);
export type ManagedTraveler = InstanceType<typeof ManagedTraveler>;

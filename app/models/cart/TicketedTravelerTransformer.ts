/*
 * Turns API records of booked travelers into plain records, from which models can be built later.
 * The traveler reader adds ancillaries and seat choices to the general details, and the collection
 * readers pick a transformer by the class name of each entry. They treat an unknown class
 * differently: a seat choice throws inside its reader, while an ancillary is skipped.
 */
import {
  PaidSegmentChoiceTransformer,
  readChosenSeat,
} from '#/models/trips/transformers/SegmentChoiceTransformers';
import {
  PaidTravelerAncillaryTransformer,
  TravelerAncillaryReadTransformer,
} from '#/models/trips/transformers/TravelerAncillaryTransformers';
import type { BaseModel } from '../base/BaseModel';
import { readValidRecords } from '../base/readValidRecords';
import { TRAVELER_ANCILLARY_CLASSES } from './ancillaryClasses';
import type { BookedTravelerRecord } from './BookedTraveler';
import { readTravelerDetails } from './readTravelerDetails';
import { SEGMENT_CHOICE_CLASSES } from './seatClasses';
import type { SegmentChoiceRecord } from './segmentChoices';
import type { TravelerAncillaryRecord } from './travelerAncillaries';

export const TicketedSegmentChoiceTransformer = {
  fromAPIModel: (choice: BaseModel): SegmentChoiceRecord => ({
    ...readChosenSeat(choice),
    emd: choice.get('emd'),
  }),
};

export const TicketedSegmentChoiceCollectionTransformer = {
  fromAPIModel: (choices: BaseModel): SegmentChoiceRecord[] =>
    readValidRecords(choices.collection(), (choice) => {
      const segmentClass = choice.className();
      // Ticketed and paid choices can occur in the same collection, so the class is checked per
      // entry.
      if (segmentClass === SEGMENT_CHOICE_CLASSES.TICKETED_SEGMENT_CHOICE) {
        return TicketedSegmentChoiceTransformer.fromAPIModel(choice);
      }
      if (segmentClass === SEGMENT_CHOICE_CLASSES.PAID_SEGMENT_CHOICE) {
        return PaidSegmentChoiceTransformer.fromAPIModel(choice);
      }
      throw new Error(
        `SegmentChoice type "${segmentClass}" does not match any of the expected
          segment choice typess in the TicketedSegmentChoiceCollection schema.`,
      );
    }),
};

export const TicketedTravelerAncillaryCollectionTransformer = {
  fromAPIModel: (ancillaries: BaseModel): { items: TravelerAncillaryRecord[] } => {
    const items = readValidRecords(ancillaries.collection(), (item) => {
      switch (item.className()) {
        case TRAVELER_ANCILLARY_CLASSES.TICKETED_TRAVELER_ANCILLARY:
          return TravelerAncillaryReadTransformer.fromAPIModel(item);
        case TRAVELER_ANCILLARY_CLASSES.PAID_TRAVELER_ANCILLARY:
          return PaidTravelerAncillaryTransformer.fromAPIModel(item);
        default:
          // An empty array stands for no result, and the flat call below removes it. The records
          // are objects, so flat leaves them as they are.
          return [];
      }
    }).flat();
    // A missing quantity counts as 0, so of three items with quantities 2, 0 and none, the first
    // one remains.
    return { items: items.filter(({ quantity = 0 }) => quantity > 0) };
  },
};

/**
 * Shared by both exported traveler transformers, so a change here affects ticketed and managed
 * travelers alike. A missing collection is read as an empty record.
 */
const readTicketedTraveler = (traveler: BaseModel): BookedTravelerRecord => ({
  ...readTravelerDetails(traveler),
  ancillaries: TicketedTravelerAncillaryCollectionTransformer.fromAPIModel(
    traveler.recordOrEmpty('ancillaries'),
  ),
  segmentChoices: TicketedSegmentChoiceCollectionTransformer.fromAPIModel(
    traveler.recordOrEmpty('segmentChoices'),
  ),
});

export const TicketedTravelerTransformer = { fromAPIModel: readTicketedTraveler };
export const ManagedTravelerTransformer = { fromAPIModel: readTicketedTraveler };

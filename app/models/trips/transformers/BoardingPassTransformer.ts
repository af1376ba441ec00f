/*
 * Turns the server's boarding pass response into plain records for the UI. The collection reader
 * maps its items through the single-pass reader, which in turn hands a nested segment status to
 * SegmentStatusTransformer. Data flows one way here: nothing writes a boarding pass back.
 */
import type { BaseModel } from '#/models/base/BaseModel';
import { formatName } from '#/models/cart/modelUtils';

import type { BoardingPassCollectionRecord } from '../BoardingPassCollectionUIModel';
import type { BoardingPassRecord } from '../BoardingPassUIModel';
import { readFields } from './readFields';
import { SegmentStatusTransformer } from './SegmentStatusTransformer';
import { readWarnings } from './WarningTransformer';

/**
 * Fields that need no work of their own. Anything that takes a default, a name format or a nested
 * path is built in fromAPIModel instead.
 */
const FIELDS = [
  'mobileBoardingPass',
  'appleWalletPass',
  'googleWalletPass',
  'barcodeImage',
  'qrCodeImage',
  'classOfService',
  'controlCode',
  'isSkyPriority',
  'isTSAPre',
  'ticketNumber',
  'zone',
  'frequentFlyerNumber',
  'frequentFlyerAirline',
] as const;

export const BoardingPassTransformer = {
  fromAPIModel: (record: BaseModel): BoardingPassRecord => {
    // May be absent; the key segmentStatus is then left out of the result instead of being set to
    // undefined.
    const segmentStatus = record.record('segmentStatus');
    return {
      ...readFields<BoardingPassRecord>(record, FIELDS),
      firstName: formatName(record.get<string>('firstName')),
      lastName: formatName(record.get<string>('lastName')),
      selectee: Boolean(record.get('selectee')),
      seat: {
        seatCode: record.get<string>('seat.seatCode'),
        seatCharacteristics: record.get<string[]>('seat.seatCharacteristics'),
        sectionCode: record.get<string>('seat.sectionCode'),
      },
      ...(segmentStatus && { segmentStatus: SegmentStatusTransformer.fromAPIModel(segmentStatus) }),
    };
  },
};

export const BoardingPassCollectionTransformer = {
  // Without an itineraryPdf record the result holds an empty object, so its fields can be looked
  // up without a null check.
  fromAPIModel: (response: BaseModel): BoardingPassCollectionRecord => ({
    items: response.collection().map(BoardingPassTransformer.fromAPIModel),
    itineraryPdf: response.record('itineraryPdf')?.toJson() ?? {},
    pnr: response.get<string>('pnr'),
    warnings: readWarnings(response),
  }),
};

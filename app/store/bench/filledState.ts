import { BoardingPassCollectionUIModel } from '#/models/trips/BoardingPassCollectionUIModel';
import { PNRCollectionUIModel } from '#/models/trips/PNRCollectionUIModel';
import type { PNRRecord } from '#/models/trips/PNRUIModel';
import { rootReducer, type RootState } from '#/reducers/rootReducer';

import trip from './trip.json';

const TRIPS = 100;
const PASSES_OF_A_TRIP = 3;

const image = 'iVBORw0KGgo'.repeat(1300);

const createTrip = (pnrCode: string) =>
  new PNRCollectionUIModel({ items: [{ ...(trip as PNRRecord), pnrCode }] });

const createPass = (ticketNumber: string) => ({
  firstName: 'Ana',
  lastName: 'Rivera',
  ticketNumber,
  mobileBoardingPass: image,
  barcodeImage: image,
  qrCodeImage: image,
  seat: { seatCode: '12A', seatCharacteristics: ['W'] },
  segmentStatus: { segment: trip.legs[0]!.segmentCollection.segments[0]!.segment },
});

const createPasses = (pnr: string) =>
  new BoardingPassCollectionUIModel(
    {
      pnr,
      items: Array.from({ length: PASSES_OF_A_TRIP }, (_, index) => createPass(String(index))),
    },
    trip.legs[0]!.segmentCollection.legCode,
  );

export function createFilledState(): RootState {
  const codes = Array.from({ length: TRIPS }, (_, index) => `TRIP${index}`);
  const state = rootReducer(undefined, { type: '' });
  return {
    ...state,
    tripsCollection: codes.map(createTrip),
    boardingPasses: codes.map(createPasses),
  };
}

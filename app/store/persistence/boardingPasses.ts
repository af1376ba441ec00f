import {
  type BoardingPassCollectionRecord,
  BoardingPassCollectionUIModel,
} from '#/models/trips/BoardingPassCollectionUIModel';
import type { BoardingPassRecord, PassDocuments } from '#/models/trips/BoardingPassUIModel';
import type { BoardingPassesState } from '#/reducers/boardingPasses';
import { filterStable } from '#/reducers/filterStable';

import { getStoredItems, rebuildEach, type PersistedTripSlice } from './PersistedSlice';

type ConstructorArguments = ReturnType<BoardingPassCollectionUIModel['getConstructorArguments']>;

const DOCUMENTS = '/documents';

const isDocuments = (part: string): boolean => part.endsWith(DOCUMENTS);

const getPartName = ({ pnr, legCode }: BoardingPassCollectionUIModel): string =>
  `${pnr}_${legCode}`;

export const getDocumentsName = (passes: BoardingPassCollectionUIModel): string =>
  getPartName(passes) + DOCUMENTS;

const pickDocuments = ({
  mobileBoardingPass,
  barcodeImage,
  qrCodeImage,
}: BoardingPassRecord): PassDocuments => ({ mobileBoardingPass, barcodeImage, qrCodeImage });

const omitDocuments = ({
  mobileBoardingPass: _pdf,
  barcodeImage: _bars,
  qrCodeImage: _code,
  ...pass
}: BoardingPassRecord): BoardingPassRecord => pass;

const onlyDocuments = ({
  items,
  itineraryPdf,
}: BoardingPassCollectionRecord): BoardingPassCollectionRecord => ({
  items: items?.map(pickDocuments),
  itineraryPdf,
});

const withoutDocuments = ({
  items,
  itineraryPdf: _pdf,
  ...collection
}: BoardingPassCollectionRecord): BoardingPassCollectionRecord => ({
  ...collection,
  items: items?.map(omitDocuments),
  areDocumentsApart: true,
});

/**
 * Stores the passes of a leg in one entry, and their documents, which are a hundred times as large,
 * in another one.
 */
export const persistedBoardingPasses: PersistedTripSlice<BoardingPassesState> = {
  serialize: (passes) => passes.map(getPartName),
  getParts: (passes) =>
    Object.fromEntries(
      passes.flatMap((collection) => {
        const constructorArguments = collection.getConstructorArguments();
        // Documents that are already on the device are undefined here, and stay as they are.
        const documents = collection.areDocumentsApart ? undefined : constructorArguments;
        return [
          [getPartName(collection), constructorArguments],
          [getDocumentsName(collection), documents],
        ];
      }),
    ),
  isLazyPart: isDocuments,
  serializePart: ([record, legCode]: ConstructorArguments, name) =>
    isDocuments(name) ? onlyDocuments(record) : [withoutDocuments(record), legCode],
  filterByTrip: (collections, isTripRetained) =>
    filterStable(collections, ({ pnr, legCode }) => isTripRetained(pnr, legCode)),
  deserialize: (names, { parts }) =>
    rebuildEach(
      getStoredItems(names, parts),
      ([record, legCode]: ConstructorArguments) =>
        new BoardingPassCollectionUIModel(record, legCode),
    ),
};

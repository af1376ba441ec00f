import {
  type BoardingPassCollectionRecord,
  BoardingPassCollectionUIModel,
} from '#/models/trips/BoardingPassCollectionUIModel';
import type { BoardingPassRecord, PassDocuments } from '#/models/trips/BoardingPassUIModel';
import type { BoardingPassesState } from '#/reducers/boardingPasses';
import { filterStable } from '#/reducers/filterStable';

import { sortPartNames, rebuildEach, type PersistedTripSlice } from './PersistedSlice';

type ConstructorArguments = ReturnType<BoardingPassCollectionUIModel['getConstructorArguments']>;

const DOCUMENTS = '/documents';

const isDocuments = (part: string): boolean => part.endsWith(DOCUMENTS);

const getPartName = ({ pnr, legCode }: BoardingPassCollectionUIModel): string =>
  `${pnr}_${legCode}`;

/** The part with the documents of these passes. */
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
  ...answer
}: BoardingPassCollectionRecord): BoardingPassCollectionRecord => ({
  ...answer,
  items: items?.map(omitDocuments),
  areDocumentsApart: true,
});

/** The passes of a leg lie in one entry, and their documents, a hundred times as large, in another. */
export const persistedBoardingPasses: PersistedTripSlice<BoardingPassesState> = {
  serialize: (passes) => passes.map(getPartName),
  getParts: (passes) =>
    Object.fromEntries(
      passes.flatMap((collection) => {
        const builtFrom = collection.getConstructorArguments();
        // Documents that lie on the device already have no value here and stay as they are.
        const documents = collection.areDocumentsApart ? undefined : builtFrom;
        return [
          [getPartName(collection), builtFrom],
          [getDocumentsName(collection), documents],
        ];
      }),
    ),
  isLazyPart: isDocuments,
  serializePart: ([answer, legCode]: ConstructorArguments, name) =>
    isDocuments(name) ? onlyDocuments(answer) : [withoutDocuments(answer), legCode],
  filterByTrip: (collections, stays) =>
    filterStable(collections, ({ pnr, legCode }) => stays(pnr, legCode)),
  deserialize: (names, { parts }) =>
    rebuildEach(sortPartNames(names, parts), (name) => {
      const [answer, legCode]: ConstructorArguments = parts[name]!;
      return new BoardingPassCollectionUIModel(answer, legCode);
    }),
};

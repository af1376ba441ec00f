import {
  type BoardingPassAnswer,
  BoardingPassCollectionUIModel,
} from '#/models/trips/BoardingPassCollectionUIModel';
import type { BoardingPassRecord, PassDocuments } from '#/models/trips/BoardingPassUIModel';
import type { BoardingPassesState } from '#/reducers/boardingPasses';
import { keepOnly } from '#/reducers/keepOnly';

import { inOrder, rebuildEach, type SliceOfTrips } from './PersistedSlice';

type BuiltFrom = ReturnType<BoardingPassCollectionUIModel['getConstructorArguments']>;

const DOCUMENTS = '/documents';

const isDocuments = (part: string): boolean => part.endsWith(DOCUMENTS);

const nameOf = ({ pnr, legCode }: BoardingPassCollectionUIModel): string => `${pnr}_${legCode}`;

/** The part with the documents of these passes. */
export const getDocumentsName = (passes: BoardingPassCollectionUIModel): string =>
  nameOf(passes) + DOCUMENTS;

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

const onlyDocuments = ({ items, itineraryPdf }: BoardingPassAnswer): BoardingPassAnswer => ({
  items: items?.map(pickDocuments),
  itineraryPdf,
});

const withoutDocuments = ({
  items,
  itineraryPdf: _pdf,
  ...answer
}: BoardingPassAnswer): BoardingPassAnswer => ({
  ...answer,
  items: items?.map(omitDocuments),
  areDocumentsApart: true,
});

/** The passes of a leg lie in one entry, and their documents, a hundred times as large, in another. */
export const persistedBoardingPasses: SliceOfTrips<BoardingPassesState> = {
  serialize: (passes) => passes.map(nameOf),
  getParts: (passes) =>
    Object.fromEntries(
      passes.flatMap((collection) => {
        const builtFrom = collection.getConstructorArguments();
        // Documents that lie on the device already have no value here and stay as they are.
        const documents = collection.areDocumentsApart ? undefined : builtFrom;
        return [
          [nameOf(collection), builtFrom],
          [getDocumentsName(collection), documents],
        ];
      }),
    ),
  isReadLater: isDocuments,
  serializePart: ([answer, legCode]: BuiltFrom, name) =>
    isDocuments(name) ? onlyDocuments(answer) : [withoutDocuments(answer), legCode],
  keep: (collections, stays) => keepOnly(collections, ({ pnr, legCode }) => stays(pnr, legCode)),
  deserialize: (names, { parts }) =>
    rebuildEach(inOrder(names, parts), (name) => {
      const [answer, legCode]: BuiltFrom = parts[name]!;
      return new BoardingPassCollectionUIModel(answer, legCode);
    }),
};

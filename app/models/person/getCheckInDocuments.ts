/** Returns the documents that check-in may use, or all of them if none is marked. */
export const getCheckInDocuments = <TravelDocument extends { recoverInCheckIn?: boolean }>(
  documents: readonly TravelDocument[],
): readonly TravelDocument[] => {
  const marked = documents.filter(({ recoverInCheckIn }) => recoverInCheckIn);
  return marked.length > 0 ? marked : documents;
};

/** The papers that check-in is to take from the profile; all of them while none is marked so. */
export const getCheckInDocuments = <Paper extends { recoverInCheckIn?: boolean }>(
  papers: readonly Paper[],
): readonly Paper[] => {
  const meant = papers.filter(({ recoverInCheckIn }) => recoverInCheckIn);
  return meant.length > 0 ? meant : papers;
};

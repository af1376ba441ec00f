import { useBackToClose } from '#/platform/navigation';

/** Back leads from a flight to the one before it, and only from the first one to the step before. */
export const BackToPreviousFlight = ({ onBack }: { onBack: () => void }) => {
  useBackToClose(true, onBack);
  return null;
};

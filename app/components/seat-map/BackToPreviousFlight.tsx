import { useBackToClose } from '#/platform/navigation';

/**
 * Makes Back return to the previous flight. Render one for each earlier flight: each of them
 * handles one press.
 */
export const BackToPreviousFlight = ({ onBack }: { onBack: () => void }) => {
  useBackToClose(true, onBack);
  return null;
};

import { Text, useTexts } from '#/components/text';

interface Props {
  /** Nothing until somebody has answered. */
  isWanted?: boolean;
}

/** Stands above the way on: how everybody travels, or that the question on the page waits for an answer. */
export const InsuranceState = ({ isWanted }: Props) => {
  const t = useTexts();
  const answer = isWanted ? 'PROTECTED' : 'UNPROTECTED';
  return (
    <Text variant="strong" tone={isWanted ? 'good' : 'quiet'} aria-live="polite">
      {t(`NATIVE_BOOKING_TRAVELER_INSURANCE_${isWanted === undefined ? 'OPEN' : answer}`)}
    </Text>
  );
};

import { Text, useTexts } from '#/components/text';

interface Props {
  /** Nothing until somebody has answered. */
  isWanted?: boolean;
  /** The names of those without, where others have an insurance already. */
  uninsured?: string;
}

/** Stands above the way on: how everybody travels, or that the question on the page waits for an answer. */
export const InsuranceState = ({ isWanted, uninsured }: Props) => {
  const t = useTexts();
  const answer = isWanted ? 'PROTECTED' : 'UNPROTECTED';
  const isNamed = isWanted === false && uninsured;
  return (
    <Text variant="strong" tone={isWanted ? 'good' : 'quiet'} aria-live="polite">
      {isNamed
        ? t('NATIVE_BOOKING_INSURANCE_UNINSURED', { names: uninsured })
        : t(`NATIVE_BOOKING_TRAVELER_INSURANCE_${isWanted === undefined ? 'OPEN' : answer}`)}
    </Text>
  );
};

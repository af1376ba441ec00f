import { Text, useTexts } from '#/components/text';

/** Whom the insurance leaves out, such as a baby. */
export const Uninsurable = ({ names }: { names: readonly string[] }) => {
  const t = useTexts();
  return (
    names.length > 0 && (
      <Text>{t('NATIVE_BOOKING_INSURANCE_UNINSURABLE', { names: names.join(', ') })}</Text>
    )
  );
};

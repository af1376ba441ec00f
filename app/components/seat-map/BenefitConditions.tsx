import { Text, useTranslations } from '#/components/text';

const CONDITIONS = [
  'NATIVE_SEAT_SELECTION_BENEFIT_CONDITION_1',
  'NATIVE_SEAT_SELECTION_BENEFIT_CONDITION_2',
] as const;

export const BenefitConditions = () => {
  const t = useTranslations();
  return CONDITIONS.map((key, index) => (
    <Text key={key} variant="caption" tone="secondary">
      {`${index + 1}. ${t(key)}`}
    </Text>
  ));
};

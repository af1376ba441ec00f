import { Text, useTexts } from '#/components/text';

/** Says how far one is: "1/2 · Flights". */
export const UpgradeStep = ({ step }: { step: 1 | 2 }) => {
  const t = useTexts();
  return (
    <Text variant="caption" tone="quiet">
      {`${step}/2 · ${t(`NATIVE_MY_TRIPS_CHECK_IN_CABIN_UPGRADE_STEP${step}`)}`}
    </Text>
  );
};

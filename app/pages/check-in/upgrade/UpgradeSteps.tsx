import {
  CollapsibleSubheader,
  VisualItineraryStatusList,
} from '#/components/step/check-in-breadcrumb';
import { useTranslations } from '#/components/text';
import { colors, metrics } from '#/config/theme';

interface Props {
  step: 1 | 2;
  onBack?: () => unknown;
}

const { getScaledRoundedValue: scaled } = metrics;

export const UpgradeSteps = ({ step, onBack = () => undefined }: Props) => {
  const t = useTranslations();
  const getTitle = (number: 1 | 2) => t(`NATIVE_MY_TRIPS_CHECK_IN_CABIN_UPGRADE_STEP${number}`);
  return (
    <CollapsibleSubheader
      substeps={`${step}/2`}
      title={` ${getTitle(step)}`}
      maxHeight={scaled(110)}
      backgroundColor={colors.ALTIVA_UPGRADE_DARK}
    >
      <VisualItineraryStatusList
        step={step}
        list={[
          { step: 1, title: getTitle(1), onPress: onBack },
          { step: 2, title: getTitle(2), onPress: () => undefined },
        ]}
        isLegStandByReservation={false}
      />
    </CollapsibleSubheader>
  );
};

import {
  CollapsibleSubheader,
  VisualItineraryStatusList,
} from '#/components/step/check-in-breadcrumb';
import { useTranslations } from '#/components/text';
import { colors, metrics } from '#/config/theme';

interface Props {
  step: 1 | 2;
  /** Leads back to the flights. */
  onBack?: () => unknown;
}

const { getScaledRoundedValue: scaled } = metrics;

/** Says how far one is, "1/2 Flights", and leads back from the payment. */
export const UpgradeSteps = ({ step, onBack = () => undefined }: Props) => {
  const t = useTranslations();
  const titleOf = (place: 1 | 2) => t(`NATIVE_MY_TRIPS_CHECK_IN_CABIN_UPGRADE_STEP${place}`);
  return (
    <CollapsibleSubheader
      substeps={`${step}/2`}
      title={` ${titleOf(step)}`}
      maxHeight={scaled(110)}
      backgroundColor={colors.ALTIVA_UPGRADE_DARK}
    >
      <VisualItineraryStatusList
        step={step}
        list={[
          { step: 1, title: titleOf(1), onPress: onBack },
          { step: 2, title: titleOf(2), onPress: () => undefined },
        ]}
        isLegStandByReservation={false}
      />
    </CollapsibleSubheader>
  );
};

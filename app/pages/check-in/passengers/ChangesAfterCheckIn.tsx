import { StyleSheet, View } from 'react-native';

import { ButtonGeneral } from '#/components/controls/button-general/ButtonGeneral';
import type { StepControl } from '#/components/step';
import { useTranslations } from '#/components/text';
import { metrics } from '#/config/theme';
import checkinBaggageFlow from '#/flows/checkinBaggageFlow';
import checkinSeatFlow from '#/flows/checkinSeatFlow';
import { useIsBusy } from '#/flows/engine/busyScreens';
import type { Flow } from '#/flows/engine/Flow';
import { FlowNames } from '#/flows/FlowNames';

export const ChangesAfterCheckIn = ({ step }: { step: StepControl }) => {
  const t = useTranslations();
  const isBusy = useIsBusy();
  const { trip, props } = step;
  const { pnrCode, legCode, flowObject } = props;
  if (!trip || trip.cart.seamlessCheckin || flowObject.name === FlowNames.WAITING_LIST) return null;

  const saveAndStart = async (flow: Flow) => {
    // Select the travelers who have checked in. The user may have selected others for the check-in.
    if (await step.save(trip.cart.selectCheckedIn())) flow.next({ props }, { pnrCode, legCode });
  };
  const renderButton = (text: string, flow: Flow) => (
    <ButtonGeneral
      type="outline"
      color="QV_LIGHT_BLUE"
      borderColor="QV_SKY_BLUE"
      sizeText="small"
      disabled={isBusy}
      style={styles.button}
      onPress={() => saveAndStart(flow)}
    >
      {text}
    </ButtonGeneral>
  );
  return (
    <View style={styles.bar}>
      {renderButton(t('NATIVE_CHECKIN_ADD_BAGS'), checkinBaggageFlow)}
      {renderButton(t('NATIVE_CHECKIN_CHANGE_SEATS'), checkinSeatFlow)}
    </View>
  );
};

const styles = StyleSheet.create({
  bar: { flexDirection: 'row', gap: 12, padding: metrics.padding },
  button: { flex: 1 },
});

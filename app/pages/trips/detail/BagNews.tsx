import { useEffect } from 'react';
import { StyleSheet } from 'react-native';

import { Announced, Text, useTexts } from '#/components/text';
import { colors } from '#/config/theme';
import { useEffectEvent } from '#/platform/useEffectEvent';

const TIME = 5000;

interface Props {
  /** Whether the alerts are on now. */
  isOn: boolean;
  onEnd: () => void;
}

/** Confirms for a while, over the page, whether the traveller hears of their bags. */
export const BagNews = ({ isOn, onEnd }: Props) => {
  const t = useTexts();
  const end = useEffectEvent(onEnd);
  useEffect(() => {
    const timer = setTimeout(() => end(), TIME);
    return () => clearTimeout(timer);
  }, [isOn]);
  const words = t(isOn ? 'NATIVE_CKI_BAG_NOTIFY_ON' : 'NATIVE_CKI_BAG_NOTIFY_OFF');
  return (
    <Announced role="status" words={words} style={[styles.band, isOn && styles.on]}>
      <Text variant="strong" tone={isOn ? 'light' : 'ink'} center>
        {words}
      </Text>
    </Announced>
  );
};

const styles = StyleSheet.create({
  band: {
    position: 'absolute',
    left: 12,
    right: 12,
    bottom: 32,
    padding: 16,
    borderRadius: 16,
    backgroundColor: colors.QV_YELLOW,
  },
  on: { backgroundColor: colors.QV_GREEN },
});

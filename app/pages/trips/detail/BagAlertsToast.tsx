import { useEffect } from 'react';
import { StyleSheet } from 'react-native';

import { LiveRegion, Text, useTranslations } from '#/components/text';
import { colors } from '#/config/theme';
import { useEffectEvent } from '#/platform/useEffectEvent';

const VISIBLE_MS = 5000;

interface Props {
  isOn: boolean;
  onClose: () => void;
}

export const BagAlertsToast = ({ isOn, onClose }: Props) => {
  const t = useTranslations();
  const close = useEffectEvent(onClose);
  useEffect(() => {
    const timer = setTimeout(() => close(), VISIBLE_MS);
    return () => clearTimeout(timer);
  }, [isOn]);
  const message = t(isOn ? 'NATIVE_CKI_BAG_NOTIFY_ON' : 'NATIVE_CKI_BAG_NOTIFY_OFF');
  return (
    <LiveRegion role="status" message={message} style={[styles.band, isOn && styles.on]}>
      <Text variant="strong" tone={isOn ? 'inverse' : 'default'} center>
        {message}
      </Text>
    </LiveRegion>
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

import { useState } from 'react';
import { Image, StyleSheet, View } from 'react-native';

import { ButtonGeneral } from '#/components/controls/button-general/ButtonGeneral';
import { OverlayFrame } from '#/components/overlays/overlay/OverlayFrame';
import { Text, useTranslations } from '#/components/text';
import { images } from '#/config/theme/images';

import { FareLockTerms } from './FareLockTerms';
import { useFareLock } from './useFareLock';
import { TextWithTermsLink } from './TextWithTermsLink';

interface Props {
  visible: boolean;
  onClose: () => void;
}

const TEXT_PREFIX = 'NATIVE_BKN_FLOCK_BANNER_';

export const FareLockSheet = ({ visible, onClose }: Props) => {
  const t = useTranslations();
  const fareLock = useFareLock();
  const [areTermsShown, setAreTermsShown] = useState(false);
  if (!fareLock) return null;
  const { price, currency, isUSA, toggle } = fareLock;
  const lockFare = () => {
    toggle();
    onClose();
  };
  return (
    <>
      <OverlayFrame
        visible={visible && !areTermsShown}
        title={t(`${TEXT_PREFIX}TITLE`)}
        closeButtonColor="QV_BRAND_BLUE"
        onPress={onClose}
        onBack={onClose}
        isAtBottom
      >
        <View style={styles.content}>
          <View style={styles.title}>
            <Image source={images.ICON_FARE_LOCK_MONEY} style={styles.image} />
            <Text variant="title" level={2}>
              {t(`${TEXT_PREFIX}TITLE`)}
            </Text>
          </View>
          <TextWithTermsLink onOpenTerms={() => setAreTermsShown(true)}>
            {t(isUSA ? `${TEXT_PREFIX}SUBTITLE_USA` : `${TEXT_PREFIX}SUBTITLE`)}
          </TextWithTermsLink>
          <ButtonGeneral size="big" color="QV_LIGHT_BLUE" onPress={lockFare}>
            {t(`${TEXT_PREFIX}BTN`, { price, currency })}
          </ButtonGeneral>
        </View>
      </OverlayFrame>
      <FareLockTerms visible={areTermsShown} onClose={() => setAreTermsShown(false)} />
    </>
  );
};

const styles = StyleSheet.create({
  content: { gap: 12, padding: 20 },
  title: { flexDirection: 'row', alignItems: 'center', gap: 12, paddingRight: 32 },
  image: { width: 40, height: 40 },
});

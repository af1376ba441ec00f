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

/** Offers to hold the fare to who hesitates. */
export const FareLockSheet = ({ visible, onClose }: Props) => {
  const t = useTranslations();
  const lock = useFareLock();
  const [areTermsShown, setTermsShown] = useState(false);
  if (!lock) return null;
  const { price, currency, isUSA, toggle } = lock;
  const hold = () => {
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
        <View style={styles.sheet}>
          <View style={styles.title}>
            <Image source={images.ICON_FARE_LOCK_MONEY} style={styles.picture} />
            <Text variant="title" level={2}>
              {t(`${TEXT_PREFIX}TITLE`)}
            </Text>
          </View>
          <TextWithTermsLink onOpenTerms={() => setTermsShown(true)}>
            {t(isUSA ? `${TEXT_PREFIX}SUBTITLE_USA` : `${TEXT_PREFIX}SUBTITLE`)}
          </TextWithTermsLink>
          <ButtonGeneral size="big" color="QV_LIGHT_BLUE" onPress={hold}>
            {t(`${TEXT_PREFIX}BTN`, { price, currency })}
          </ButtonGeneral>
        </View>
      </OverlayFrame>
      <FareLockTerms visible={areTermsShown} onClose={() => setTermsShown(false)} />
    </>
  );
};

const styles = StyleSheet.create({
  sheet: { gap: 12, padding: 20 },
  title: { flexDirection: 'row', alignItems: 'center', gap: 12, paddingRight: 32 },
  picture: { width: 40, height: 40 },
});

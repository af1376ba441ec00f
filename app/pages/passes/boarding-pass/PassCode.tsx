import { Image, StyleSheet, View } from 'react-native';

import { Skeleton } from '#/components/page/Skeleton';
import { useTranslations } from '#/components/text';
import type { BoardingPassUIModel } from '#/models/trips/BoardingPassUIModel';

/** Scanners read it from an arm's length away. */
const SIZE = 220;

/** What opens the gate. Right after a start it may lie on the device for a moment longer. */
export const PassCode = ({ pass }: { pass: BoardingPassUIModel }) => {
  const t = useTranslations();
  return (
    <View style={styles.place}>
      {pass.qrCodeImage ? (
        <Image
          accessibilityLabel={t('NATIVE_BOARDING_PASS_CODE_OF', { name: pass.getTravelerName() })}
          fadeDuration={0}
          resizeMode="contain"
          source={{ uri: `data:image/png;base64,${pass.qrCodeImage}` }}
          style={styles.code}
          testID="PASS_CODE"
        />
      ) : (
        <Skeleton width={SIZE} height={SIZE} />
      )}
    </View>
  );
};

const styles = StyleSheet.create({
  // It brings its own white edge.
  place: { alignItems: 'center', marginVertical: -4 },
  code: { width: SIZE, height: SIZE },
});

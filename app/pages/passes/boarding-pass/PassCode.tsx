import { Image, StyleSheet, View } from 'react-native';

import { Skeleton } from '#/components/page/Skeleton';
import { useTranslations } from '#/components/text';
import type { BoardingPassUIModel } from '#/models/trips/BoardingPassUIModel';

/** Large enough to be scanned from an arm's length away. */
const SIZE = 220;

/** Right after the app has started, the code may still be loading from the device. */
export const PassCode = ({ pass }: { pass: BoardingPassUIModel }) => {
  const t = useTranslations();
  return (
    <View style={styles.container}>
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
  container: { alignItems: 'center', marginVertical: -4 },
  code: { width: SIZE, height: SIZE },
});

import { Image, StyleSheet, View } from 'react-native';

import { ButtonGeneral } from '#/components/controls/button-general/ButtonGeneral';
import Card from '#/components/layout/card/Card';
import { Strong, Text, useTranslations } from '#/components/text';
import { metrics } from '#/config/theme';
import { images } from '#/config/theme/images';

export const UnverifiedEmailNotice = ({ onPress }: { onPress: () => unknown }) => {
  const t = useTranslations();
  return (
    <Card padding={16} style={styles.card}>
      <View style={styles.row}>
        <Image accessible={false} source={images.WARNING_EMAIL} style={styles.image} />
        <Text tone="secondary" style={styles.text}>
          <Strong tone="link">{t('NATIVE_WELCOMELOGIN_EMAIL_NOT_VERIFIED')}</Strong>{' '}
          {t('NATIVE_WELCOMELOGIN_CONFIRM_EMAIL')}
        </Text>
      </View>
      <ButtonGeneral color="QV_LIGHT_BLUE" onPress={onPress}>
        {t('NATIVE_WELCOMELOGIN_VERIFY')}
      </ButtonGeneral>
    </Card>
  );
};

const IMAGE_SIZE = metrics.scale(52);

const styles = StyleSheet.create({
  card: { gap: 16, marginHorizontal: metrics.padding },
  row: { flexDirection: 'row', alignItems: 'center', gap: 16 },
  image: { width: IMAGE_SIZE, height: IMAGE_SIZE },
  text: { flex: 1 },
});

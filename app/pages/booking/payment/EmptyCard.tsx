import { Image, StyleSheet, View } from 'react-native';

import { ButtonGeneral } from '#/components/controls/button-general/ButtonGeneral';
import Card from '#/components/layout/card/Card';
import { softShadow } from '#/components/layout/card/softShadow';
import { Text, useTranslations } from '#/components/text';
import { images } from '#/config/theme/images';

const BRANDS = [
  'PAYMENT_CARD_VISA',
  'PAYMENT_CARD_MASTER',
  'PAYMENT_CARD_AMEX',
  'PAYMENT_CARD_UATP',
] as const;

export const EmptyCard = ({ onPress }: { onPress: () => void }) => {
  const t = useTranslations();
  return (
    <Card padding={16} style={[softShadow, styles.card]}>
      <View aria-hidden style={styles.brands}>
        {BRANDS.map((name) => (
          <Image key={name} source={images[name]} resizeMode="contain" style={styles.brand} />
        ))}
      </View>
      <Text variant="title" center>
        {t('NATIVE_BOOKING_PAYMENT_ADD_CARD_TITLE')}
      </Text>
      <ButtonGeneral type="outline" color="QV_LIGHT_BLUE" onPress={onPress}>
        {t('NATIVE_BOOKING_PAYMENT_ADD_CARD_CTA')}
      </ButtonGeneral>
    </Card>
  );
};

const styles = StyleSheet.create({
  card: { flexGrow: 1, justifyContent: 'center', gap: 16 },
  brands: { flexDirection: 'row', justifyContent: 'center', gap: 8 },
  brand: { width: 36, height: 24 },
});

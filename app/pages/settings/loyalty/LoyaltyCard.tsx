/*
 * Shows one loyalty card as a scrolling page: picture, title, list of features, button and a line
 * about the terms. It keeps no state; the parent supplies the texts and decides through `onPress`
 * what the button does. The feature list arrives as one string and is cut into rows during
 * rendering.
 */
import { Image, ScrollView, StyleSheet, View } from 'react-native';

import { ButtonGeneral } from '#/components/controls/button-general/ButtonGeneral';
import Icon from '#/components/controls/icon/Icon';
import { Text, useTranslations } from '#/components/text';
import { metrics } from '#/config/theme';
import { getContentImageSource } from '#/services/content/imageUrls';

interface Props {
  imageUrl: string;
  title: string;
  /** Separated by a comma and a space. */
  features: string;
  onPress: () => unknown;
}

/**
 * With `features` as 'Lounge, Extra bag' the split gives two rows, each with its own check mark.
 * An empty string splits into one empty piece, which the filter drops, so no lone check mark
 * appears. The feature text is also the React key, so the features of one card need to differ.
 */
export const LoyaltyCard = ({ imageUrl, title, features, onPress }: Props) => {
  const t = useTranslations();
  return (
    <ScrollView contentContainerStyle={styles.card}>
      <Image
        accessible={false}
        source={getContentImageSource(imageUrl)}
        resizeMode="contain"
        style={styles.image}
      />
      <Text level={2} variant="heading" center>
        {title}
      </Text>
      <View style={styles.features}>
        {features
          .split(', ')
          .filter(Boolean)
          .map((feature) => (
            <View key={feature} style={styles.feature}>
              <Icon name="CHECK_FAT" color="QV_GREEN" size={10} lineHeight={LINE_HEIGHT} />
              <Text variant="lead" style={styles.text}>
                {feature}
              </Text>
            </View>
          ))}
      </View>
      <ButtonGeneral
        accessibilityLabel={`${t('NATIVE_LOYALTY_GET_CARD')}: ${title}`}
        color="QV_LIGHT_BLUE"
        size="big"
        iconRight="EXTERNAL"
        iconColor="WHITE"
        iconSize={16}
        iconLineHeight={16}
        onPress={onPress}
        style={styles.button}
      >
        {t('NATIVE_LOYALTY_GET_CARD')}
      </ButtonGeneral>
      <Text tone="secondary" center>
        {t('NATIVE_SETTINGS_LOYALTY_CONSULT_TERMS_CONDITIONS')}
      </Text>
    </ScrollView>
  );
};

/**
 * Shared by the check marks of all rows. It can stand below the component because it is read at
 * render time, after the module has loaded.
 */
const LINE_HEIGHT = metrics.getScaledRoundedValue(22);

/**
 * `flexGrow` lets a short card fill the screen and stay centred, while a longer one still scrolls.
 * At the full 300 points of width the image ratio gives a height of about 189.
 */
const styles = StyleSheet.create({
  card: { flexGrow: 1, alignItems: 'center', justifyContent: 'center', gap: 20, padding: 24 },
  image: { width: '100%', maxWidth: 300, aspectRatio: 1.586 },
  features: { gap: 8 },
  feature: { flexDirection: 'row', gap: 12 },
  text: { flexShrink: 1 },
  button: { alignSelf: 'stretch' },
});

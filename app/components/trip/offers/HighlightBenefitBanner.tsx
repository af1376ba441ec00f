import { useState } from 'react';
import { Image, type ImageSourcePropType, StyleSheet, View } from 'react-native';

import { ButtonGeneral } from '#/components/controls/button-general/ButtonGeneral';
import ButtonIcon from '#/components/controls/button-icon/ButtonIcon';
import { Text, useTranslations } from '#/components/text';
import { colors } from '#/config/theme';

interface Props {
  title: string;
  content: string;
  imgSrc: ImageSourcePropType;
  buttonText: string;
  onButtonPress: () => unknown;
}

export const HighlightBenefitBanner = (props: Props) => {
  const { title, content, imgSrc, buttonText, onButtonPress } = props;
  const t = useTranslations();
  const [isVisible, setIsVisible] = useState(true);
  if (!isVisible) return null;
  return (
    <View style={styles.banner}>
      <Image accessible={false} source={imgSrc} style={styles.image} />
      <View style={styles.divider} />
      <View style={styles.text}>
        <View style={styles.header}>
          <Text variant="strong" tone="inverse" style={styles.title}>
            {title}
          </Text>
          <ButtonIcon
            icon="CLOSE"
            fontSize={18}
            accessibilityLabel={`${t('NATIVE_BUTTON_CLOSE')}: ${title}`}
            onPress={() => setIsVisible(false)}
          />
        </View>
        <Text variant="caption" tone="inverse">
          {content}
        </Text>
        <ButtonGeneral
          color="WHITE"
          onPress={onButtonPress}
          size="small"
          style={styles.button}
          type="outline"
        >
          {buttonText}
        </ButtonGeneral>
      </View>
    </View>
  );
};

const styles = StyleSheet.create({
  banner: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 12,
    padding: 12,
    borderRadius: 16,
    backgroundColor: colors.QV_BRAND_DARK_BLUE,
  },
  image: { width: 70, height: 70, borderRadius: 35 },
  divider: { alignSelf: 'stretch', width: 1, backgroundColor: colors.WHITE_30_ALPHA },
  text: { flex: 1, gap: 4 },
  header: { flexDirection: 'row', gap: 8 },
  title: { flex: 1 },
  button: { alignSelf: 'flex-start', marginTop: 4 },
});

import { useState } from 'react';
import { StyleSheet, TextInput, View } from 'react-native';

import { ButtonGeneral } from '#/components/controls/button-general/ButtonGeneral';
import ButtonIcon from '#/components/controls/button-icon/ButtonIcon';
import Touchable from '#/components/controls/touchable/Touchable';
import { Page } from '#/components/page/Page';
import { PageComponent } from '#/components/page/PageComponent';
import { Text } from '#/components/text';
import { NavigationService } from '#/config/NavigationService';
import { createTopBar } from '#/config/createTopBar';
import { colors, fonts, metrics } from '#/config/theme';
import type { KeyEnding } from '#/config/texts/translationKeys';
import TranslateManager from '#/config/TranslateManager';

declare module '#/config/ScreenProps' {
  interface ScreenProps {
    APP_FEEDBACK: NoProps;
  }
}

const STARS = [1, 2, 3, 4, 5];
const LOW_RATING = 3;

const getText = (key: KeyEnding<'NATIVE_APP_FEEDBACK_'>, values?: { stars: number }): string =>
  TranslateManager.get(`NATIVE_APP_FEEDBACK_${key}`, values);

interface StarsProps {
  value: number;
  onChange: (value: number) => void;
}

const Stars = ({ value, onChange }: StarsProps) => (
  <View role="radiogroup" aria-label={getText('TITLE')} style={styles.stars}>
    {STARS.map((star) => (
      <Touchable
        key={star}
        onPress={() => onChange(star)}
        accessibilityLabel={getText('STARS', { stars: star })}
        role="radio"
        aria-checked={star === value}
        style={[styles.star, star <= value && styles.highlighted]}
      >
        <Text variant="heading">★</Text>
      </Touchable>
    ))}
  </View>
);

const Content = ({ componentId }: { componentId: string }) => {
  const [stars, setStars] = useState(0);
  const [comment, setComment] = useState('');
  const close = () => NavigationService.dismissModal(componentId);
  const isLow = stars > 0 && stars <= LOW_RATING;
  return (
    <Page background="white">
      <Text>AppFeedback</Text>
      <View style={styles.titleRow}>
        <Text variant="heading" level={2} style={styles.title}>
          {getText('TITLE')}
        </Text>
        <ButtonIcon
          icon="CROSS"
          color="QV_BRAND_BLUE"
          fontSize={17}
          lineHeight={17}
          onPress={close}
        />
      </View>
      {isLow ? (
        <>
          <TextInput
            multiline
            numberOfLines={4}
            accessibilityLabel={getText('WORDS')}
            placeholder={getText('WORDS')}
            placeholderTextColor={colors.GREY}
            value={comment}
            onChangeText={setComment}
            style={styles.text}
          />
          <ButtonGeneral onPress={close}>{getText('SEND_WORDS')}</ButtonGeneral>
        </>
      ) : (
        <>
          <Stars value={stars} onChange={setStars} />
          {/* The app is not in an app store yet, so there is no rating form to open. */}
          <ButtonGeneral onPress={() => undefined}>{getText('SEND')}</ButtonGeneral>
          <ButtonGeneral type="outline" color="QV_LIGHT_BLUE" onPress={close}>
            {getText('NO_THANKS')}
          </ButtonGeneral>
          <ButtonGeneral type="outline" color="QV_LIGHT_BLUE" onPress={close}>
            {getText('LATER')}
          </ButtonGeneral>
        </>
      )}
    </Page>
  );
};

/** The comment for a low rating is not sent anywhere. */
export default class AppFeedback extends PageComponent {
  static navigatorOptions = createTopBar({ title: 'NATIVE_PAGETITLE_APP_FEEDBACK' });

  pageName = 'appFeedback';
  Content = Content;
}

const styles = StyleSheet.create({
  titleRow: { flexDirection: 'row', alignItems: 'center' },
  title: { flex: 1 },
  stars: { flexDirection: 'row', justifyContent: 'space-between', gap: 4 },
  star: {
    flexShrink: 1,
    width: 60,
    aspectRatio: 1,
    borderRadius: 30,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: colors.GREY_BACKGROUND,
  },
  highlighted: { backgroundColor: colors.QV_YELLOW },
  text: {
    minHeight: 110,
    padding: 12,
    borderWidth: 1,
    borderRadius: 12,
    borderColor: colors.GREY_LIGHT,
    textAlignVertical: 'top',
    fontFamily: fonts.NEUEHAASUNICAPRO_REGULAR,
    // Below 16 px, Safari on iOS zooms into the page when the field takes the focus.
    fontSize: Math.max(16, metrics.fontMedium),
    color: colors.QV_BRAND_BLUE,
  },
});

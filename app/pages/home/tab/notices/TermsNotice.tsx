import { useState } from 'react';
import { StyleSheet, View } from 'react-native';

import Icon from '#/components/controls/icon/Icon';
import Touchable from '#/components/controls/touchable/Touchable';
import { TextCombineStrong } from '#/components/layout/TextCombineStrong';
import { LiveRegion, removeBoldMarkup, Text, useTranslations } from '#/components/text';
import { colors } from '#/config/theme';
import { useVisibleEffect } from '#/platform/navigation';
import { storage } from '#/platform/storage';

/**
 * Other screens store "OK" or "error" here after the user has accepted the terms of the program.
 */
const CONSENT_RESULT_KEY = 'tc_message';

const consumeConsentResult = async (): Promise<string | null> => {
  const outcome = await storage.getItem(CONSENT_RESULT_KEY);
  if (outcome !== null) await storage.removeItem(CONSENT_RESULT_KEY);
  return outcome;
};

export const TermsNotice = () => {
  const t = useTranslations();
  const [outcome, setOutcome] = useState<string | null>(null);
  // If the user accepted the terms on another screen, this runs when Home is visible again.
  useVisibleEffect(() => {
    consumeConsentResult().then(
      (news) => news !== null && setOutcome(news),
      () => undefined,
    );
  }, []);
  if (outcome === null) return null;

  const hasFailed = outcome === 'error';
  const title = removeBoldMarkup(
    t(
      hasFailed
        ? 'NATIVE_PROFILE_UPDATE_TYC_FAILED_TITLE'
        : 'NATIVE_PROFILE_UPDATE_TYC_SUCCESS_TITLE',
    ),
  );
  return (
    <LiveRegion role="alert" message={title} style={[styles.bar, !hasFailed && styles.good]}>
      <Icon
        name={hasFailed ? 'WARNING' : 'CHECK'}
        color={hasFailed ? 'QV_ORANGE' : 'QV_GREEN'}
        size={22}
        lineHeight={24}
      />
      <View style={styles.text}>
        <Text variant="strong">{title}</Text>
        {hasFailed ? (
          <Text>{t('NATIVE_PROFILE_UPDATE_TYC_FAILED_TEXT')}</Text>
        ) : (
          <TextCombineStrong
            keyCopy={t('NATIVE_PROFILE_UPDATE_TYC_SUCCESS_TEXT')}
            styleLink={styles.link}
          />
        )}
      </View>
      <Touchable
        aria-label={t('NATIVE_BUTTON_CLOSE')}
        onPress={() => setOutcome(null)}
        style={styles.close}
      >
        <Icon name="CROSS" color="QV_BRAND_BLUE" size={14} lineHeight={16} />
      </Touchable>
    </LiveRegion>
  );
};

const styles = StyleSheet.create({
  bar: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 12,
    minHeight: 56,
    paddingLeft: 16,
    paddingVertical: 8,
    backgroundColor: colors.QV_LIGHT_BLUE_ULTRA,
  },
  good: { backgroundColor: colors.QV_LIGHT_GREEN },
  text: { flex: 1 },
  link: { color: colors.BLACK, textDecorationLine: 'underline' },
  close: { alignItems: 'center', justifyContent: 'center', width: 48, height: 44 },
});

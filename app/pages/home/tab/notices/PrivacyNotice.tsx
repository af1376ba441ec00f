import { StyleSheet, View } from 'react-native';
import { useDispatch, useSelector } from 'react-redux';

import { ButtonGeneral } from '#/components/controls/button-general/ButtonGeneral';
import { useAsyncCallback } from '#/components/controls/touchable/useAsyncCallback';
import OverlayBigHeaderModalWrapper from '#/components/overlays/overlay-big-header-modal-wrapper/OverlayBigHeaderModalWrapper';
import { Text, useTranslations } from '#/components/text';
import { NavigationService } from '#/config/NavigationService';
import { ScreenNames } from '#/config/ScreenNames';
import { useIsScreenVisible } from '#/platform/navigation';
import { setPrivacyPolicyVersion } from '#/store/appActions';
import { checkNewPrivacyPolicy } from '#/store/appSelectors';
import type { AppDispatch } from '#/store/asyncActions';

/** Asks for the consent to a new privacy policy. Only its buttons close it. */
export const PrivacyNotice = () => {
  const t = useTranslations();
  const dispatch = useDispatch<AppDispatch>();
  const isNew = useSelector(checkNewPrivacyPolicy);
  // Hidden while the user reads the policy.
  const isSeen = useIsScreenVisible();

  const accept = () => dispatch(setPrivacyPolicyVersion(t('NATIVE_PRIVACY_POLICY_VERSION')));
  const [isOpening, read] = useAsyncCallback(() =>
    NavigationService.showModal({
      screen: ScreenNames.PRIVACY_POLICY,
      passProps: { tabBasedAppStarted: true },
    }),
  );
  return (
    <OverlayBigHeaderModalWrapper
      showClose={false}
      title={t('NATIVE_PRIVACY_POLICY_UPDATED_MODAL_TITLE')}
      visible={isNew && isSeen && !isOpening}
      warningModal
    >
      <View style={styles.content}>
        <Text tone="secondary">{t('NATIVE_PRIVACY_POLICY_UPDATED_MODAL_SUBTITLE')}</Text>
        <ButtonGeneral onPress={accept} size="big">
          {t('NATIVE_PRIVACY_POLICY_UPDATED_MODAL_ACCEPT')}
        </ButtonGeneral>
        <ButtonGeneral color="QV_LIGHT_BLUE" onPress={read} size="big" type="outline">
          {t('NATIVE_PRIVACY_POLICY_UPDATED_MODAL_GOTOPAGE')}
        </ButtonGeneral>
      </View>
    </OverlayBigHeaderModalWrapper>
  );
};

const styles = StyleSheet.create({ content: { gap: 12, padding: 20 } });

import { Notice } from '#/components/page/Notice';
import { Text, TextLink, useTexts } from '#/components/text';

/** Sends whoever is not yet of age to the member site, where a parent helps. */
export const UnderageNotice = ({ onShowSite }: { onShowSite: () => void }) => {
  const t = useTexts();
  return (
    <Notice kind="warning" title={t('NATIVE_UNDERAGE_USER_POPUP_TITLE')}>
      <Text>
        {t('NATIVE_UNDERAGE_USER_POPUP_BODY')}{' '}
        <TextLink onPress={onShowSite}>{t('NATIVE_UNDERAGE_USER_POPUP_PRIMARY_BUTTON')}</TextLink>
      </Text>
    </Notice>
  );
};

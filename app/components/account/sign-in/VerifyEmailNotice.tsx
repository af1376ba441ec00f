import { Notice } from '#/components/page/Notice';
import { useTranslations } from '#/components/text';

export const VerifyEmailNotice = ({ onClose }: { onClose: () => void }) => {
  const t = useTranslations();
  return (
    <Notice kind="error" title={t('NATIVE_WELCOMELOGIN_EMAIL_NOT_VERIFIED')} onClose={onClose}>
      {t('NATIVE_WELCOMELOGIN_SIGNIN_CLUB_ALTIVA_NUMBER')}
    </Notice>
  );
};

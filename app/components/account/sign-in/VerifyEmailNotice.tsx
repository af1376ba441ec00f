import { Notice } from '#/components/page/Notice';
import { useTranslations } from '#/components/text';

/** Tells a member whose e-mail address is not verified yet how to sign in all the same. */
export const VerifyEmailNotice = ({ onClose }: { onClose: () => void }) => {
  const t = useTranslations();
  return (
    <Notice kind="error" title={t('NATIVE_WELCOMELOGIN_EMAIL_NOT_VERIFIED')} onClose={onClose}>
      {t('NATIVE_WELCOMELOGIN_SIGNIN_CLUB_ALTIVA_NUMBER')}
    </Notice>
  );
};

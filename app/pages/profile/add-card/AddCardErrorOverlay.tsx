import { useErrorText } from '#/components/overlays/error-box/useErrorText';
import { errorText } from '#/components/form/validation/signInErrorText';
import { TryAgainOverlay } from '#/components/account/sign-in/TryAgainOverlay';
import { useTranslations } from '#/components/text';

interface Props {
  code: string | undefined;
  language: string;
  onClose: () => void;
}

export const AddCardErrorOverlay = ({ code, language, onClose }: Props) => {
  const t = useTranslations();
  const texts = errorText(code);
  const title = t(texts.title);
  const text = useErrorText(code, language, t(texts.message));
  return (
    <TryAgainOverlay failure={text === undefined ? text : { title, text }} onClose={onClose} />
  );
};

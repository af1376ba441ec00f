import { useErrorText } from '#/components/overlays/error-box/useErrorText';
import { errorText } from '#/components/form/validation/signInErrorText';
import { TryAgainOverlay } from '#/components/account/sign-in/TryAgainOverlay';
import { useTranslations } from '#/components/text';

interface Props {
  /** Of the failure; nothing while there is none. */
  code: string | undefined;
  language: string;
  onClose: () => void;
}

/** Tells that the card was not saved. */
export const AddCardErrorOverlay = ({ code, language, onClose }: Props) => {
  const t = useTranslations();
  const words = errorText(code);
  const title = t(words.title);
  const text = useErrorText(code, language, t(words.message));
  return (
    <TryAgainOverlay failure={text === undefined ? text : { title, text }} onClose={onClose} />
  );
};

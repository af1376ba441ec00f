import { errorText } from '#/components/form/validation/signInErrorText';
import { TryAgainOverlay } from '#/components/sign-in/TryAgainOverlay';
import TranslateManager from '#/config/TranslateManager';
import { useFailureText } from './useFailureText';

interface Props {
  /** Of the failure; nothing while there is none. */
  code: string | undefined;
  language: string;
  onClose: () => void;
}

/** Tells that the card was not saved. */
export const FailureOverlay = ({ code, language, onClose }: Props) => {
  const text = useFailureText(code, language);
  const title = TranslateManager.get(errorText(code).title);
  return (
    <TryAgainOverlay failure={text === undefined ? text : { title, text }} onClose={onClose} />
  );
};

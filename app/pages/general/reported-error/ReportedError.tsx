import ErrorBox from '#/components/overlays/error-box/ErrorBox';
import { useTranslations } from '#/components/text';
import { Navigation } from '#/platform/navigation';
import type { ReportedError as Report } from '#/reducers/errorHandler';

interface Props {
  componentId: string;
  /** Its own copy: the store's is reset together with the incidents. */
  error: Report;
  onPressClose?: () => void;
  /** The first one brings the next waiting error. */
  actions: readonly (() => void)[];
}

/** Shows an error that a screen has reported in words of its own. */
const ReportedError = ({ componentId, error, onPressClose, actions }: Props) => {
  const t = useTranslations();
  const answer = () => {
    onPressClose?.();
    actions[0]?.();
    void Navigation.dismissOverlay(componentId);
  };
  return (
    <ErrorBox
      message={error.errorMessage || t('NATIVE_DEFAULT_ERROR_MESSAGE_WITHOUT_CONTACT_NUMBER')}
      code={error.errorCode}
      backdropOpacity={0.5}
      onClose={answer}
      onPress={answer}
    />
  );
};

export default ReportedError;

import ErrorBox from '#/components/overlays/error-box/ErrorBox';
import { useTranslations } from '#/components/text';
import { Navigation } from '#/platform/navigation';
import type { ReportedError as Report } from '#/reducers/errorHandler';

interface Props {
  componentId: string;
  /** A copy, because the store is reset together with the incidents. */
  error: Report;
  onPressClose?: () => void;
  /** The first action shows the next waiting error. */
  actions: readonly (() => void)[];
}

const ReportedError = ({ componentId, error, onPressClose, actions }: Props) => {
  const t = useTranslations();
  const close = () => {
    onPressClose?.();
    actions[0]?.();
    void Navigation.dismissOverlay(componentId);
  };
  return (
    <ErrorBox
      message={error.errorMessage || t('NATIVE_DEFAULT_ERROR_MESSAGE_WITHOUT_CONTACT_NUMBER')}
      code={error.errorCode}
      backdropOpacity={0.5}
      onClose={close}
      onPress={close}
    />
  );
};

export default ReportedError;

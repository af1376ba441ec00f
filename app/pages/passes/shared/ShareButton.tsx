import { ButtonGeneral } from '#/components/controls/button-general';
import { useTexts } from '#/components/text';

interface Props {
  isWorking: boolean;
  onPress: () => unknown;
}

/** Hands a pass to another app, on the dark ground of its page. */
export const ShareButton = ({ isWorking, onPress }: Props) => {
  const t = useTexts();
  return (
    <ButtonGeneral
      color="WHITE"
      icon="SHARE"
      iconColor="WHITE"
      isLoading={isWorking}
      onPress={onPress}
      type="outline"
    >
      {t('NATIVE_SHARE')}
    </ButtonGeneral>
  );
};

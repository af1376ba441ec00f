import { ButtonGeneral } from '#/components/controls/button-general/ButtonGeneral';
import { useTranslations } from '#/components/text';
import type { TranslationKey } from '#/config/texts/translationKeys';
import type { GlyphName } from '#/config/theme';

interface Props {
  icon?: GlyphName;
  text?: TranslationKey;
  isLoading: boolean;
  onPress: () => unknown;
}

export const ExportButton = ({
  icon = 'SHARE',
  text = 'NATIVE_SHARE',
  isLoading,
  onPress,
}: Props) => {
  const t = useTranslations();
  return (
    <ButtonGeneral
      color="QV_LIGHT_BLUE"
      icon={icon}
      iconColor="QV_LIGHT_BLUE"
      isLoading={isLoading}
      onPress={onPress}
      type="outline"
    >
      {t(text)}
    </ButtonGeneral>
  );
};

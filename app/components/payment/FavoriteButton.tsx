import ButtonIcon from '#/components/controls/button-icon/ButtonIcon';
import { useTranslations } from '#/components/text';

export interface FavoriteButtonProps {
  lastDigits: string;
  isFavorite: boolean;
  onPress: () => void;
}

export const FavoriteButton = ({ lastDigits, isFavorite, onPress }: FavoriteButtonProps) => {
  const t = useTranslations();
  const label = t(
    isFavorite
      ? 'NATIVE_BOOKING_PAYMENT_FAVORITE_FORGET'
      : 'NATIVE_BOOKING_PAYMENT_FAVORITE_CHOOSE',
  );
  return (
    <ButtonIcon
      icon={isFavorite ? 'FAVORITE' : 'FAVORITE_EMPTY'}
      color="QV_BRAND_BLUE"
      fontSize={22}
      lineHeight={24}
      accessibilityLabel={`${label}: ${t('NATIVE_FORM_CARD_ENDING_IN', { data: lastDigits })}`}
      onPress={onPress}
    />
  );
};

import { ButtonIcon } from '#/components/controls/button-icon';
import { useTexts } from '#/components/text';

export interface FavoriteButtonProps {
  isChosen: boolean;
  onPress: () => void;
}

/** The star by which a member says which card pays first. */
export const FavoriteButton = ({ isChosen, onPress }: FavoriteButtonProps) => {
  const t = useTexts();
  return (
    <ButtonIcon
      icon={isChosen ? 'FAVORITE' : 'FAVORITE_EMPTY'}
      color="QV_BRAND_BLUE"
      fontSize={22}
      lineHeight={24}
      accessibilityLabel={t(
        isChosen
          ? 'NATIVE_BOOKING_PAYMENT_FAVORITE_FORGET'
          : 'NATIVE_BOOKING_PAYMENT_FAVORITE_CHOOSE',
      )}
      onPress={onPress}
    />
  );
};

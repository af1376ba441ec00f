import { ButtonIcon } from '#/components/controls/button-icon';
import { useTexts } from '#/components/text';

export interface FavoriteButtonProps {
  /** The last digits of the card. */
  end: string;
  isChosen: boolean;
  onPress: () => void;
}

/** The star by which a member says which card pays first. */
export const FavoriteButton = ({ end, isChosen, onPress }: FavoriteButtonProps) => {
  const t = useTexts();
  const label = t(
    isChosen ? 'NATIVE_BOOKING_PAYMENT_FAVORITE_FORGET' : 'NATIVE_BOOKING_PAYMENT_FAVORITE_CHOOSE',
  );
  return (
    <ButtonIcon
      icon={isChosen ? 'FAVORITE' : 'FAVORITE_EMPTY'}
      color="QV_BRAND_BLUE"
      fontSize={22}
      lineHeight={24}
      accessibilityLabel={`${label}: ${t('NATIVE_FORM_CARD_ENDING_IN', { data: end })}`}
      onPress={onPress}
    />
  );
};

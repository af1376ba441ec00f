import Icon from '#/components/controls/icon/Icon';
import Touchable from '#/components/controls/touchable/Touchable';
import { getHitSlop } from '#/components/controls/touchable/getHitSlop';
import { NavigationService } from '#/config/NavigationService';

interface Props {
  label: string;
  screen: 'MY_TRIPS_CHECK_IN_TIMATIC_PASSPORT_HELP' | 'MY_TRIPS_CHECK_IN_TIMATIC_VISA_HELP';
}

export const HelpButton = ({ label, screen }: Props) => (
  <Touchable
    accessibilityLabel={label}
    hitSlop={getHitSlop(22, 18)}
    onPress={() => NavigationService.showModal({ screen })}
  >
    <Icon name="QUESTION_FULL" color="GREY" size={18} lineHeight={22} />
  </Touchable>
);

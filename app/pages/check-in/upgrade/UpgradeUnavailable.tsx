import { Page } from '#/components/page/Page';
import { StepUnavailable } from '#/components/step';
import { NavigationService } from '#/config/NavigationService';
import { useScreenId } from '#/platform/navigation';

export const UpgradeUnavailable = ({ missing = 'TRIP' }: { missing?: 'TRIP' | 'LEG' }) => {
  const screenId = useScreenId();
  const exitFlow = () => void NavigationService.dismissModal(screenId);
  return (
    <Page>
      <StepUnavailable step={{ missing, exitFlow }} />
    </Page>
  );
};

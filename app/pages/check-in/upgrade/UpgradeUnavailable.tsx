import { Page } from '#/components/page/Page';
import { StepUnavailable } from '#/components/step';
import { NavigationService } from '#/config/NavigationService';
import { useScreenId } from '#/platform/navigation';

/**
 * Shown if the trip or the leg of an upgrade is gone. Its button closes all screens of the upgrade.
 */
export const UpgradeUnavailable = ({ missing = 'TRIP' }: { missing?: 'TRIP' | 'LEG' }) => {
  const screenId = useScreenId();
  const exitFlow = () => void NavigationService.dismissModal(screenId);
  return (
    <Page>
      <StepUnavailable step={{ missing, exitFlow }} />
    </Page>
  );
};

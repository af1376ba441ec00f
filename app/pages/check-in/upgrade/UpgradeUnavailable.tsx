import { Page } from '#/components/page/Page';
import { StepUnavailable } from '#/components/step';
import { NavigationService } from '#/config/NavigationService';
import { useScreenId } from '#/platform/navigation';

/** In place of an upgrade whose trip or flight is no longer there. It leads out of all of its screens. */
export const UpgradeUnavailable = ({ missing = 'TRIP' }: { missing?: 'TRIP' | 'LEG' }) => {
  const screenId = useScreenId();
  const exitFlow = () => void NavigationService.dismissModal(screenId);
  return (
    <Page>
      <StepUnavailable step={{ missing, exitFlow }} />
    </Page>
  );
};

import { NavigationService } from '#/config/NavigationService';
import TranslateManager from '#/config/TranslateManager';
import { useBackPress } from '#/platform/navigation';

import { FeatureList } from './FeatureList';
import { builtInFeatures, type Feature } from './features';
import { UpdateNotice } from './UpdateNotice';

interface Props {
  componentId: string;
  required: boolean;
  newVersion: string;
  list?: readonly Feature[];
}

const { get } = TranslateManager;

/** The notice of a new version without anything of the content service. */
const AncillarPRIView = ({ componentId, required, newVersion, list = builtInFeatures }: Props) => {
  useBackPress(() => true);
  const close = () => void NavigationService.dismissModal(componentId);
  const subtitle =
    list.length > 0
      ? 'NATIVE_FORCE_UPDATE_MODAL_SUBTITLE_WITH_LIST'
      : 'NATIVE_FORCE_UPDATE_MODAL_SUBTITLE';
  return (
    <UpdateNotice
      version={newVersion}
      title={get('NATIVE_FORCE_UPDATE_MODAL_TITLE')}
      subtitle={get(subtitle)}
      updateText={get('NATIVE_FORCE_UPDATE_MODAL_BUTTON')}
      onClose={required ? undefined : close}
      later={
        required
          ? undefined
          : { text: get('NATIVE_FORCE_UPDATE_MODAL_UPDATE_LATER'), onPress: close }
      }
    >
      <FeatureList list={list} />
    </UpdateNotice>
  );
};

export default AncillarPRIView;

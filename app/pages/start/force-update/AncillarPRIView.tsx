/*
 * Shows an update notice whose texts are all translation keys, with `UpdateNotice` for the layout
 * and `FeatureList` for the rows. Whether it can be closed hangs on `required` alone: the cross
 * and the later button share one `close` function, and both vanish when it is undefined.
 */
import { StyleSheet, View } from 'react-native';

import { useTranslations } from '#/components/text';
import { NavigationService } from '#/config/NavigationService';
import type { PropsOf } from '#/config/ScreenProps';
import { device } from '#/platform/device';
import { useBackPress } from '#/platform/navigation';

import { FeatureList } from './FeatureList';
import { builtInFeatures, type Feature } from './features';
import { UpdateNotice } from './UpdateNotice';

declare module '#/config/ScreenProps' {
  interface ScreenProps {
    /**
     * Each prop may be left out: the notice then lists the built-in features, can be closed, and
     * shows the version of the running app.
     */
    ANCILLAR_PRI_VIEW: { list?: readonly Feature[]; required?: boolean; newVersion?: string };
  }
}

/** A notice of a new version with built-in texts only. Nothing in the app opens it. */
const AncillarPRIView = ({
  componentId,
  list = builtInFeatures,
  required = false,
  newVersion = device.appVersion,
}: PropsOf<'ANCILLAR_PRI_VIEW'>) => {
  const t = useTranslations();
  // Counts every back press as handled, so that the notice goes away only through its own buttons.
  useBackPress(() => true);
  const close = required ? undefined : () => void NavigationService.dismissModal(componentId);
  return (
    <View style={styles.card}>
      <UpdateNotice
        version={newVersion}
        title={t('NATIVE_FORCE_UPDATE_MODAL_TITLE')}
        subtitle={t(
          list.length > 0
            ? 'NATIVE_FORCE_UPDATE_MODAL_SUBTITLE_WITH_LIST'
            : 'NATIVE_FORCE_UPDATE_MODAL_SUBTITLE',
        )}
        updateText={t('NATIVE_FORCE_UPDATE_MODAL_BUTTON')}
        hasReleaseNotes={list.length > 0}
        onClose={close}
        laterButton={close && { text: t('NATIVE_FORCE_UPDATE_MODAL_UPDATE_LATER'), onPress: close }}
      >
        <FeatureList list={list} />
      </UpdateNotice>
    </View>
  );
};

AncillarPRIView.navigatorStyle = { navBarHidden: true } as const;

export default AncillarPRIView;

/**
 * Without `overflow` the white ground of the notice would cover the rounded corner.
 */
const styles = StyleSheet.create({
  card: { flex: 1, overflow: 'hidden', borderTopLeftRadius: 6 },
});

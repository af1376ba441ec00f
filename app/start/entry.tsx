// Not from the folder's index, because the first paint must not wait for the rest of the folder.
import { Navigation } from '#/platform/navigation/Navigation';
import { NavigationRoot } from '#/platform/navigation/NavigationRoot';
import { loadPersistenceModule } from '#/store/persistence/loadPersistenceModule';

import { AppErrorBoundary } from './AppErrorBoundary';
import { Main } from './Main';
import { showSplash } from './Splash';
import { waitForAppCode } from './waitForAppCode';

type Register = typeof import('expo').registerRootComponent;

// Not from the package's index, which loads much code that the first screen does not need. Only the
// index has types.
const { default: registerRootComponent } =
  require('expo/src/launch/registerRootComponent') as Record<'default', Register>;

showSplash();
const appCodeLoaded = waitForAppCode();
let main: Main;
const launchListener = Navigation.events().registerAppLaunchedListener(() => {
  launchListener.remove();
  void appCodeLoaded.then(() => {
    main = new Main();
    return main.start();
  });
});
registerRootComponent(() => (
  <AppErrorBoundary onFailure={(error) => main.showFailure(error)}>
    <NavigationRoot />
  </AppErrorBoundary>
));
loadPersistenceModule().catch(() => undefined);

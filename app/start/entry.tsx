// Not by the folder's index: the page draws its host before the rest of that has come.
import { Navigation } from '#/platform/navigation/Navigation';
import { NavigationRoot } from '#/platform/navigation/NavigationRoot';
import { loadPersistenceModule } from '#/store/persistence/loadPersistenceModule';

import { AppErrorBoundary } from './AppErrorBoundary';
import { Main } from './Main';
import { showSplash } from './Splash';
import { waitForAppCode } from './waitForAppCode';

type Register = typeof import('expo').registerRootComponent;

// Not by the package's index, which brings much that no first screen needs; its types are there only.
const { default: registerRootComponent } =
  require('expo/src/launch/registerRootComponent') as Record<'default', Register>;

/** The app as it begins to run: its mark on the screen, and everything else behind it. */
showSplash();
const appCodeLoaded = waitForAppCode();
let main: Main;
const launch = Navigation.events().registerAppLaunchedListener(() => {
  launch.remove();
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
// The code for what the phone keeps comes beside that of the start. Who creates the store deals with a failure.
loadPersistenceModule().catch(() => undefined);

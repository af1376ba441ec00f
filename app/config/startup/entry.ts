import { registerRootComponent } from 'expo';

import { Navigation, NavigationRoot } from '#/platform/navigation';

import { loadSharedFileFirst, wholeStart } from './codeFiles';
import { Main } from './Main';
import { showSplash } from './Splash';

/** The app as it begins to run: its mark on the screen, and everything else behind it. */
showSplash();
const launch = Navigation.events().registerAppLaunchedListener(() => {
  launch.remove();
  void wholeStart.then(() => new Main().start());
});
registerRootComponent(NavigationRoot);
loadSharedFileFirst();
